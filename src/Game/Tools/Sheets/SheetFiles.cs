using System.Globalization;

namespace KestromModule.GoogleSpreadSheet;

/// <summary>Stands in for the sheet service where there is none: every sheet is a file that spreadsheets open, a line for each row.</summary>
static class SheetFiles
{
    sealed class State { public readonly Dictionary<string, int> Lengths = []; }

    static string Folder => Path.Combine(DataFolder.Path, "sheets");

    /// <summary>None where it cannot be done.</summary>
    public static GoogleData? Answer(IReadOnlyDictionary<string, string> form)
    {
        try
        {
            return new GoogleData { result = "success", value = Do(form) };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or NotSupportedException)
        {
            Log.Error($"{form["order"]} failed: {e.Message}");
            return null;
        }
    }

    static string Do(IReadOnlyDictionary<string, string> form)
    {
        var file = PathOf(form.GetValueOrDefault("sheetName", ""));
        switch (form["order"])
        {
            case "hasSheet": return File.Exists(file) ? "true" : "false";
            case "getLastRow": return LengthOf(file).ToString(CultureInfo.InvariantCulture);
            case "createSheet": Create(file); break;
            case "setRow": Write(file, form, [Json.Read<string[]>(form["value"])!]); break;
            case "setRange": Write(file, form, Json.Read<string[][]>(form["value"])!); break;
            case var other: throw new NotSupportedException($"Sheets on this machine have no {other}");
        }
        return "";
    }

    static void Create(string file)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(file, "");
        Run.Get<State>().Lengths[file] = 0;
        Log.Plain($"Results go to {file}");
    }

    static int LengthOf(string file)
    {
        var lengths = Run.Get<State>().Lengths;
        return lengths.TryGetValue(file, out var length) ? length : lengths[file] = File.ReadLines(file).Count();
    }

    /// <summary>Almost always at the end, so the file is read again only where a line has to be replaced.</summary>
    static void Write(string file, IReadOnlyDictionary<string, string> form, string[][] rows)
    {
        var (before, length) = (int.Parse(form["row"], CultureInfo.InvariantCulture) - 1, LengthOf(file));
        var lines = rows.Select(row => string.Join(',', row.Select(Quoted)));
        if (before >= length) File.AppendAllLines(file, [.. Enumerable.Repeat("", before - length), .. lines]);
        else
        {
            var all = File.ReadAllLines(file);
            File.WriteAllLines(file, [.. all.Take(before), .. lines, .. all.Skip(before + rows.Length)]);
        }
        Run.Get<State>().Lengths[file] = Math.Max(length, before + rows.Length);
    }

    static string Quoted(string cell) =>
        cell.AsSpan().IndexOfAny(",\"\r\n") < 0 ? cell : $"\"{cell.Replace("\"", "\"\"").ReplaceLineEndings(" ")}\"";

    /// <summary>The name is typed by hand and must not lead elsewhere.</summary>
    static string PathOf(string sheetName) =>
        Path.Combine(Folder, string.Concat(sheetName.Select(c => char.IsLetterOrDigit(c) || "-_#&@ ".Contains(c) ? c : '_')) + ".csv");
}
