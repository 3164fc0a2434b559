namespace KestromPlatform.Store;

/// How something asked of the store has ended.
public class CoreOutput
{
    public bool ok;
    public Reason reason;
}
