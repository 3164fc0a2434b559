namespace KestromPlatform.Store;

/// <summary>How something asked of the store has ended.</summary>
public class CoreOutput
{
    public bool ok;
    public Reason reason;
}
