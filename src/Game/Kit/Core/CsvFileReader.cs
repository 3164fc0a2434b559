namespace KestromModule.Core;

/// <summary>Reads a table line by line: commas between fields, double quotes around those that hold one, \n for a line break.</summary>
public sealed class CsvFileReader : StreamReader
{
    public CsvFileReader(Stream stream) : base(stream) { }
    public CsvFileReader(string filename) : base(filename) { }

    /// <summary>False at the end and at an empty line, which ends the table.</summary>
    public bool ReadRow(CsvRow row)
    {
        if (ReadLine() is not { Length: > 0 } read) return false;
        row.LineText = read.Replace("\\n", "\n");
        row.Clear();
        var line = row.LineText;
        for (var at = 0; at < line.Length; at++) row.Add(line[at] == '"' ? Quoted(line, ref at) : Plain(line, ref at));
        return row.Count > 0;
    }

    /// <summary>Leaves the place at the comma after the field.</summary>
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
