namespace KestromPlatform.Syndril;

/// <summary>One item of the saved game.</summary>
public abstract class DataObjectBase
{
    public string Key { get; internal set; } = "";
    public string ConverterKey { get; internal set; } = "";
    /// <summary>-1 where there is one item of its kind.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>As the server keeps it.</summary>
    public abstract string ToJsonStr();
}
