namespace Fennoway.Levels;

/// Makes the boards of a level: tries fittings and colours on a drawing, and keeps what comes closest to the curve.
sealed class Maker(int seed)
{
    const int Tries = 6;
    const int MostTries = 200;
    const int Plays = 16;
    const int PlaysAtTheEnd = 60;
    const double Near = 0.05;

    // Three phases multiply what luck has added to a hard one: of more boards the best few are played often.
    const int TriesWhenHard = 24;
    const int PlaysWhenHard = 30;
    const int Favourites = 6;
    const int PlaysOfFavourites = 250;

    // Neighbours in this order are easy to tell apart; each level starts elsewhere in it.
    static readonly ColorIndex[] Colors =
    [
        ColorIndex.Red, ColorIndex.Blue, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange,
        ColorIndex.Blgr, ColorIndex.Navy, ColorIndex.Brown,
    ];

    /// The phases grow; only a drawing that belongs to one stays there.
    public IEnumerable<Board> MakeLevel(IReadOnlyList<(Slot Slot, Drawing Drawing)> phases)
    {
        var boards = (phases[0].Slot.IsHard ? MakeHard(phases) : phases.Select(phase => Make(phase.Slot, phase.Drawing))).ToArray();
        var free = new Queue<Board>(boards.Where(board => !board.IsSet).OrderBy(board => board.Karts));
        return boards.Select(board => board.IsSet ? board : free.Dequeue() with { Slot = board.Slot });
    }

    Board Make(Slot slot, Drawing drawing)
    {
        var luck = Begin(slot);
        var isSet = drawing.Name == slot.Name;
        var best = default(Candidate);
        for (var i = 0; i < Tries || best is null; i++)
        {
            if (i == MostTries) throw new InvalidDataException($"The drawing {drawing.Name} can't be emptied, whatever stands on it");
            if (Try(slot, drawing, isSet ? "" : Pieces.For(slot, luck), slot.Ease, Plays, luck) is not { } candidate) continue;
            if (best is null || candidate.Distance < best.Distance) best = candidate;
            if (isSet || best.Distance < Near) break;
        }
        return new Board(slot, drawing.Name, best.Pieces, best.Level, Grader.Play(best.Level, PlaysAtTheEnd));
    }

    /// What a phase is too easy or too hard, the next ones make up for.
    IEnumerable<Board> MakeHard(IReadOnlyList<(Slot Slot, Drawing Drawing)> phases)
    {
        var rest = phases[0].Slot.EaseOfHardLevel;
        foreach (var (i, (slot, drawing)) in phases.Index())
        {
            var ease = Math.Pow(rest, 1.0 / (phases.Count - i));
            var luck = Begin(slot);
            var board = Enumerable.Range(0, TriesWhenHard)
                .Select(_ => Try(slot, drawing, Pieces.For(slot, luck), ease, PlaysWhenHard, luck)).OfType<Candidate>()
                .OrderBy(candidate => candidate.Distance).Take(Favourites)
                .Select(candidate => new Board(slot, drawing.Name, candidate.Pieces, candidate.Level, Grader.Play(candidate.Level, PlaysOfFavourites)))
                .MinBy(board => Math.Abs(board.Grade.Ease - ease)) ?? throw new InvalidDataException($"The drawing {drawing.Name} is none for a hard level");
            rest /= board.Grade.Ease;
            yield return board;
        }
    }

    /// Each phase has its own luck, so it doesn't matter what was made before.
    Random Begin(Slot slot)
    {
        Dice.Seed(seed + 1000 * slot.Level + slot.Phase);
        return Dice.Another();
    }

    sealed record Candidate(string Pieces, Level Level, double Distance);

    /// With as many colours as the curve allows there, and fewer while it is too hard.
    static Candidate? Try(Slot slot, Drawing original, string pieces, double wanted, int plays, Random luck)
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
            var ease = Grader.Ease(level, plays);
            var distance = Math.Abs(ease - wanted);
            if (best is null || distance < best.Distance) best = new Candidate(pieces, level.Clone(), distance);
            if (ease >= wanted - Near) break;
        }
        return best;
    }

    static ColorIndex[] Candidates(Slot slot, int count) =>
        [.. Enumerable.Range(0, count).Select(i => Colors[(i + slot.Level) % (count <= 6 ? 7 : Colors.Length)])];
}
