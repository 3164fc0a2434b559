using System.Globalization;

namespace Fennoway.Levels;

/// The difficulty curve in figures.
static class Report
{
    const double SecondsPerTap = 1.25;

    public static string Line(Board board) => string.Create(CultureInfo.InvariantCulture,
        $"{board.Slot.Level}\t{board.Slot.Phase}\t{board.Karts}\t{board.Colors}\t{board.Grade.Random:0.00}\t{board.Grade.Greedy:0.00}\t{board.Grade.Careful:0.00}\t{board.Slot.Ease:0.00}\t{board.Pieces}\t{board.Drawing}");

    /// Each board, then the tens of levels; hard levels stand apart, as they would blur the rest.
    public static void Write(string[] lines)
    {
        var boards = lines.Select(line => line.Split('\t')).OrderBy(row => int.Parse(row[0])).ThenBy(row => row[1]).ToArray();
        foreach (var row in boards) Console.WriteLine(string.Join('\t', row));
        Console.WriteLine("levels\tkarts\tseconds\tcolours\trandom\tgreedy\tcareful\ttries until all three phases are cleared");
        foreach (var ten in boards.GroupBy(row => (First: (int.Parse(row[0]) - 1) / 10 * 10 + 1, IsHard: int.Parse(row[0]) % 10 == 0)))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{(ten.Key.IsHard ? $"{ten.Key.First + 9} hard" : $"{ten.Key.First}-{ten.Key.First + 8}")}\t{Mean(ten, 2):0}\t{Mean(ten, 2) * SecondsPerTap:0}\t{Mean(ten, 3):0.0}\t{Mean(ten, 4):0.00}\t{Mean(ten, 5):0.00}\t{Mean(ten, 6):0.00}\t{ten.GroupBy(row => row[0]).Average(Tries):0.0}"));
    }

    static double Mean(IEnumerable<string[]> boards, int column) => boards.Average(row => Number(row[column]));
    static double Tries(IEnumerable<string[]> phases) => 1 / phases.Aggregate(1.0, (rate, row) => rate * (Number(row[5]) + Number(row[6])) / 2);
    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
