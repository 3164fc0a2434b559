using System.Diagnostics;

namespace Fennoway.Levels;

/// <summary>Makes all levels of the game. The rules have one source of luck, so several processes share the work, not threads.</summary>
sealed class Workshop(int seed)
{
    /// <summary>One more than the last hard level: the map never marks the very last as hard.</summary>
    public const int Levels = 121;
    /// <summary>No two hard levels in a row fall to the same one: they take longest.</summary>
    const int Processes = 7;

    static readonly string Folder = Path.Combine("assets", "levels", "MASTER", "000_NORMAL", "000_NORMAL");
    /// <summary>Where they are made. The game keeps its levels until all new ones are there.</summary>
    static readonly string Bench = Path.Combine("tools", "levels", "obj", "made");

    /// <summary>The levels from the first to the last; others stay.</summary>
    public void Make(int first, int last)
    {
        if (Directory.Exists(Bench)) Directory.Delete(Bench, recursive: true);
        Directory.CreateDirectory(Bench);
        var parts = Enumerable.Range(0, Processes).Select(part => Start(first, last, part)).ToArray();
        var lines = parts.SelectMany(part => part.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        foreach (var part in parts) part.WaitForExit();
        if (Array.Exists(parts, part => part.ExitCode != 0)) throw new InvalidOperationException("Not all levels were made. The game keeps those that it has");
        if (last - first + 1 == Levels && Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
        Directory.CreateDirectory(Folder);
        foreach (var file in Directory.GetFiles(Bench)) File.Move(file, Path.Combine(Folder, Path.GetFileName(file)), overwrite: true);
        File.WriteAllText(Path.Combine("assets", "levels", "LevelSettings.json"), $$"""{"maxLevel":{{Levels}}}""" + "\n");
        Report.Write(lines);
        WriteEarlyBoxes();
    }

    /// <summary>In the set A boxes come 40 levels earlier: the two levels change places.</summary>
    static void WriteEarlyBoxes()
    {
        const int early = 61, late = 101;
        var folder = Folder.Replace("MASTER", "A");
        Directory.CreateDirectory(folder);
        for (var phase = 0; phase < LevelLoader.PhasePerLevel; phase++)
        {
            File.Copy(FileOf(Folder, late, phase), FileOf(folder, early, phase), overwrite: true);
            File.Copy(FileOf(Folder, early, phase), FileOf(folder, late, phase), overwrite: true);
        }
    }

    static string FileOf(string folder, int level, int phase) => Path.Combine(folder, $"{LevelLoader.GetLevelIndex(level - 1, phase) + 1}.json");

    Process Start(int first, int last, int part) => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["part", $"{seed}", $"{first}", $"{last}", $"{part}"]) { RedirectStandardOutput = true })!;

    /// <summary>One level in as many as there are processes; each has its own luck, so it doesn't matter who makes it.</summary>
    public void MakePart(int first, int last, int part)
    {
        var maker = new Maker(seed);
        foreach (var phases in Deal().Chunk(LevelLoader.PhasePerLevel).Where((phases, index) => phases[0].Slot.Level >= first && phases[0].Slot.Level <= last && index % Processes == part))
        {
            var boards = maker.MakeLevel(phases).ToArray();
            foreach (var (phase, board) in boards.Index())
                File.WriteAllText(FileOf(Bench, board.Slot.Level, phase), LevelFile.Write(new LevelData { level = board.Level }));
            Console.WriteLine(Report.Line(boards));
        }
    }

    /// <summary>Which drawings each phase may get. One that bears the name of a phase belongs there.</summary>
    IEnumerable<(Slot Slot, Drawing[] Drawings)> Deal()
    {
        var drawings = DrawingFile.ReadFolder(Path.Combine("tools", "levels", "drawings")).ToLookup(drawing => char.IsDigit(drawing.Name[0]));
        var deck = new Deck(drawings[false], new Random(seed));
        for (var level = 1; level <= Levels; level++)
        {
            var set = Enumerable.Range(1, LevelLoader.PhasePerLevel).Select(phase => drawings[true].FirstOrDefault(drawing => drawing.Name == $"{level}-{phase}")).ToArray();
            for (var i = 0; i < set.Length; i++)
            {
                // The phases of a level grow, also behind a large first one that a tutorial needs.
                var slot = new Slot(level, i + 1, set[0]?.Karts ?? 0);
                yield return (slot, set[i] is { } drawing ? [drawing] : deck.Deal(slot));
            }
        }
    }
}
