namespace KestromModule.Core;

/// <summary>The fields of one line.</summary>
public sealed class CsvRow : List<string>
{
    /// <summary>The line as it was read, with its line breaks.</summary>
    public string LineText { get; set; } = "";
}
