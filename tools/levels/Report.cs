using System.Globalization;

namespace Fennoway.Levels;

/// <summary>The difficulty curve in figures.</summary>
static class Report
{
    const double SecondsPerTap = 1.25;
    const string Columns = "taps\taim\taverage\tquick\tclose\tdull";

    /// <summary>A whole level: taps, how often each player gets through all phases in one try, how often the row of the average one is nearly full,
    /// how often a stretch of the dullest phase leaves next to no choice, and what its phases are made of.</summary>
    public static string Line(IReadOnlyList<Board> phases)
    {
        double All(Func<Grade, double> rate) => phases.Aggregate(1.0, (all, phase) => all * rate(phase.Grade));
        double[] figures =
        [
            phases.Sum(phase => phase.Karts), phases[0].Slot.Ease, All(grade => grade.Average.Ease), All(grade => grade.Quick.Ease), 1 - All(grade => 1 - grade.Average.Close), phases.Max(phase => phase.Grade.Average.Dull),
        ];
        return string.Join('\t', [$"{phases[0].Slot.Level}", .. figures.Select(Text), .. phases.Select(phase => $"{phase.Drawing} ({phase.Karts} karts, {phase.Piece}, {Text(phase.Grade.Average.Ease)})")]);
    }

    static string Text(double figure) => figure.ToString(figure > 1 ? "0" : "0.00", CultureInfo.InvariantCulture);

    /// <summary>Each level, then the means of tens; hard levels stand apart, as they would blur the rest.</summary>
    public static void Write(string[] lines)
    {
        var levels = lines.Select(line => line.Split('\t')).OrderBy(Level).ToArray();
        Console.WriteLine($"level\t{Columns}\tphases");
        foreach (var level in levels) Console.WriteLine(string.Join('\t', level));
        Console.WriteLine($"levels\tseconds\t{Columns}");
        foreach (var ten in levels.GroupBy(level => (First: (Level(level) - 1) / 10 * 10 + 1, IsHard: Level(level) % 10 == 0)))
        {
            var means = Enumerable.Range(1, Columns.Split('\t').Length).Select(column => ten.Average(level => double.Parse(level[column], CultureInfo.InvariantCulture))).ToArray();
            Console.WriteLine(string.Join('\t', [ten.Key.IsHard ? $"{ten.Key.First + 9} hard" : $"{ten.Key.First}-{ten.Key.First + 8}", Text(means[0] * SecondsPerTap), .. means.Select(Text)]));
        }
    }

    static int Level(string[] row) => int.Parse(row[0]);
}
