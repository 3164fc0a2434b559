namespace Fennoway.Levels;

/// Makes the board of a phase: tries fittings and colours on a drawing, and keeps what comes closest to the curve.
sealed class Maker(int seed)
{
    const int Tries = 6;
    const int TriesWhenHard = 16;
    const int MostTries = 200;
    const int Plays = 16;
    const int PlaysWhenHard = 30;
    const int PlaysAtTheEnd = 60;
    const double Near = 0.05;

    // Neighbours in this order are easy to tell apart; each level starts elsewhere in it.
    static readonly ColorIndex[] Colors =
    [
        ColorIndex.Red, ColorIndex.Blue, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange,
        ColorIndex.Blgr, ColorIndex.Navy, ColorIndex.Brown,
    ];

    public Board Make(Slot slot, Drawing drawing)
    {
        Dice.Seed(seed + 1000 * slot.Level + slot.Phase);
        var luck = Dice.Another();
        var isSet = drawing.Name == slot.Name;
        var best = default(Candidate);
        for (var i = 0; i < (slot.IsHard ? TriesWhenHard : Tries) || best is null; i++)
        {
            if (i == MostTries) throw new InvalidDataException($"The drawing {drawing.Name} can't be emptied, whatever stands on it");
            if (Try(slot, drawing, isSet ? "" : Pieces.For(slot, luck), luck) is not { } candidate) continue;
            if (best is null || candidate.Distance < best.Distance) best = candidate;
            if (isSet || best.Distance < Near) break;
        }
        return new Board(slot, drawing.Name, best.Pieces, best.Level, Grader.Play(best.Level, PlaysAtTheEnd));
    }

    sealed record Candidate(string Pieces, Level Level, double Distance);

    /// With as many colours as the curve allows there, and fewer while it is too hard.
    static Candidate? Try(Slot slot, Drawing original, string pieces, Random luck)
    {
        var drawing = original.Clone();
        if (!Pieces.Add(drawing, pieces, luck)) return null;
        Count.ToThrees(drawing);
        var level = BoardWriter.ToLevel(drawing, Count.Spawns(drawing, (slot.IsHard ? 5 : 3) + luck.Next(4)), [], slot.IsHard);
        if (!Grader.CanBeCleared(level)) return null;
        Candidate? best = null;
        // A board of fixed colours has nothing to choose.
        if (drawing.Count(sign => Sign.IsKart(sign) && !char.IsDigit(sign)) == 0) return new Candidate(pieces, level, 0);
        for (var colors = slot.MostColors; colors >= Math.Max(3, slot.MostColors - 3); colors--)
        {
            level.colorCandidates = Candidates(slot, colors);
            var ease = Grader.Ease(level, slot.IsHard ? PlaysWhenHard : Plays);
            var distance = Math.Abs(ease - slot.Ease);
            if (best is null || distance < best.Distance) best = new Candidate(pieces, level.Clone(), distance);
            if (ease >= slot.Ease - Near) break;
        }
        return best;
    }

    static ColorIndex[] Candidates(Slot slot, int count) =>
        [.. Enumerable.Range(0, count).Select(i => Colors[(i + slot.Level) % (count <= 6 ? 7 : Colors.Length)])];
}
