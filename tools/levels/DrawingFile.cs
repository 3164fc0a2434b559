namespace Fennoway.Levels;

/// <summary>Reads drawings: a name, behind a colon the colours that it comes in, then the lines of the board from the top. Lines of 4 signs are the
/// left half of a symmetric board; with fewer than 12 lines the board stands on row 0.</summary>
static class DrawingFile
{
    public static List<Drawing> ReadFolder(string folder) =>
        [.. Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal).SelectMany(Read)];

    static IEnumerable<Drawing> Read(string file) => File.ReadAllText(file).ReplaceLineEndings("\n")
        .Split("\n\n", StringSplitOptions.RemoveEmptyEntries).Select(block => ReadOne(block, Path.GetFileNameWithoutExtension(file)));

    static Drawing ReadOne(string block, string theme)
    {
        var lines = block.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var title = lines[0].Split(": ");
        var drawing = new Drawing(title[0], [.. Enumerable.Repeat(Sign.Garden, Drawing.Width * Drawing.Height)]) { Theme = theme, Coats = title.ElementAtOrDefault(1) ?? "" };
        var rows = lines.Skip(1).Reverse().Select(Complete).ToArray();
        if (rows.Length > Drawing.Height || rows.Any(row => row.Length != Drawing.Width))
            throw new InvalidDataException($"The drawing {drawing.Name} is not 8 signs wide and at most 12 lines high");
        if (rows.SelectMany(row => row).FirstOrDefault(sign => !Sign.IsKnown(sign)) is var unknown and not '\0')
            throw new InvalidDataException($"The drawing {drawing.Name} holds a sign without a meaning: {unknown}");
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < Drawing.Width; x++) drawing[x, y] = rows[y][x];
        return drawing;
    }

    static string Complete(string row) =>
        row.Length == Drawing.Width / 2 ? row + string.Concat(row.Reverse().Select(Sign.Mirrored)) : row;
}
