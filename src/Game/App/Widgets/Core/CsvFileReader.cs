namespace KestromModule.Core;

/// Reads a table line by line: commas between fields, double quotes around those that hold one, \n for a line break.
public sealed class CsvFileReader : StreamReader
{
    public CsvFileReader(Stream stream) : base(stream) { }
    public CsvFileReader(string filename) : base(filename) { }

    /// False at the end and at an empty line, which ends the table.
    public bool ReadRow(CsvRow row)
    {
        if (ReadLine() is not { Length: > 0 } line) return false;
        row.LineText = line.Replace("\\n", "\n");
        row.Clear();
        for (var at = 0; at < row.LineText.Length; at++) row.Add(row.LineText[at] == '"' ? Quoted(row.LineText, ref at) : Plain(row.LineText, ref at));
        return row.Count > 0;
    }

    /// Leaves the place at the comma after the field.
    static string Plain(string line, ref int at)
    {
        var start = at;
        at = NextComma(line, at);
        return line[start..at];
    }

    static string Quoted(string line, ref int at)
    {
        var start = ++at;
        while (at < line.Length && (line[at] != '"' || at + 1 < line.Length && line[at + 1] == '"')) at += line[at] == '"' ? 2 : 1;
        var end = Math.Min(at, line.Length);
        at = NextComma(line, end);
        return line[start..end].Replace("\"\"", "\"");
    }

    static int NextComma(string line, int from) => line.IndexOf(',', from) is var comma and >= 0 ? comma : line.Length;
}
