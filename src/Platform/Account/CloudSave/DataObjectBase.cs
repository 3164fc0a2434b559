namespace KestromPlatform.Syndril;

/// One item of the saved game.
public abstract class DataObjectBase
{
    public string Key { get; internal set; } = "";
    public string ConverterKey { get; internal set; } = "";
    /// -1 where there is one item of its kind.
    public int Index { get; internal set; } = -1;

    /// As the server keeps it.
    public abstract string ToJsonStr();
}
