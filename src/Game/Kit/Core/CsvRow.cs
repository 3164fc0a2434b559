namespace KestromModule.Core;

/// The fields of one line.
public sealed class CsvRow : List<string>
{
    /// The line as it was read, with its line breaks.
    public string LineText { get; set; } = "";
}
