namespace Fennoway.Levels;

/// Makes the boards of a level: tries fittings and colours on a drawing, and keeps what comes closest to the curve.
sealed class Maker(int seed)
{
    const int Tries = 12;
    const int MostTries = 60;
    const int Plays = 24;
    const double Near = 0.03;
    /// How much hotter the next try gets when all games are cleared and none should be.
    const double Step = 20;
    /// Karts that a garage brings beyond the usual, and how many more a board may have than it should.
    const int MostExtra = 3, MostTooMany = 15;
    // Three phases multiply what luck has added to each: the best few boards are played often.
    const int Favourites = 4;
    const int PlaysOfFavourites = 100;
    /// A figure with so many karts too many loses the lowest.
    const int Forecourt = 9;
    /// So many taps in a row without a choice are dull.
    const int Forced = 6;

    // Neighbours in this order are easy to tell apart; each level starts elsewhere in it.
    static readonly ColorIndex[] Colors =
    [
        ColorIndex.Red, ColorIndex.Blue, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange,
        ColorIndex.Blgr, ColorIndex.Navy, ColorIndex.Brown,
    ];

    /// The phases grow; only a drawing that belongs to one stays there.
    public IEnumerable<Board> MakeLevel(IReadOnlyList<(Slot Slot, Drawing Drawing)> phases)
    {
        var boards = MakeAll(phases).OrderBy(board => board.Slot.Phase).ToArray();
        var free = new Queue<Board>(boards.Where(board => !board.IsSet).OrderBy(board => board.Karts));
        return boards.Select(board => board.IsSet ? board : free.Dequeue() with { Slot = board.Slot });
    }

    /// What a phase is too easy or too hard, the next ones make up for. Those that leave no choice come first; the last phase has the most to lose.
    IEnumerable<Board> MakeAll(IReadOnlyList<(Slot Slot, Drawing Drawing)> phases)
    {
        var (rest, left) = (phases[0].Slot.Ease, phases.Sum(phase => phase.Slot.Weight));
        foreach (var (slot, drawing) in phases.OrderByDescending(phase => phase.Drawing.Name == phase.Slot.Name))
        {
            var board = Make(slot, drawing, Math.Pow(Math.Min(1, rest), slot.Weight / left));
            rest /= board.Grade.Average.Ease;
            left -= slot.Weight;
            yield return board;
        }
    }

    Board Make(Slot slot, Drawing drawing, double ease)
    {
        // Each phase has its own luck, so it doesn't matter what was made before.
        Dice.Seed(seed + 1000 * slot.Level + slot.Phase);
        var luck = Dice.Another();
        var candidates = new List<Candidate>();
        var heat = slot.LeastColors;
        for (var i = 0; i < MostTries && candidates.Count < (slot.IsHard ? 2 * Tries : Tries); i++)
        {
            // Not every drawing has room for pieces.
            var pieces = i < MostTries / 2 || candidates.Count > 0 ? Pieces.For(slot, heat - slot.MostColors, luck) : "";
            if (Try(slot, drawing, heat, pieces, luck) is not { } candidate)
            {
                heat = Math.Max(heat - 1, slot.LeastColors);
                continue;
            }
            candidates.Add(candidate);
            if (Math.Abs(candidate.Ease - ease) < Near) break;
            heat = Math.Clamp(heat + (int)Math.Round(Step * (candidate.Ease - ease)), slot.LeastColors, slot.MostColors + MostExtra);
        }
        if (candidates.Count == 0) throw new InvalidDataException($"The drawing {drawing.Name} can't be emptied, or leaves no choice");
        var best = candidates.OrderBy(candidate => Math.Abs(candidate.Ease - ease)).Take(Favourites).MinBy(candidate =>
        {
            var play = Grader.Average(candidate.Level, PlaysOfFavourites);
            return Math.Abs(play.Ease - ease) + (play.Forced >= Forced ? 1 : 0);
        })!;
        return new Board(slot, drawing.Name, best.Pieces, best.Level, Grader.Grade(best.Level, PlaysOfFavourites));
    }

    sealed record Candidate(string Pieces, Level Level, double Ease);

    /// The more heat, the more colours, and the less of the figure keeps its own. What goes beyond the colours that the phase may have
    /// comes out of garages: nobody sees it before.
    static Candidate? Try(Slot slot, Drawing original, int heat, string pieces, Random luck)
    {
        var drawing = original.Clone();
        var isSet = drawing.Name == slot.Name;
        var colors = Math.Min(heat, slot.MostColors);
        var palette = isSet ? OwnFirst(drawing, slot.Level) : Paint.Open(drawing, slot.Openness * (colors - 2) * drawing.Karts);
        if (!isSet && !Pieces.Add(drawing, pieces, luck)) return null;
        Count.Thin(drawing, isSet ? int.MaxValue : slot.Karts + Forecourt);
        Count.ToThrees(drawing);
        var spawns = Count.Spawns(drawing, 2 + luck.Next(2) + heat - colors);
        if ((drawing.Karts + spawns < slot.Least && !isSet) || drawing.Karts + spawns > slot.Karts + MostTooMany) return null;
        var level = BoardWriter.ToLevel(drawing, spawns, drawing.HasOnlyOwnColors() ? [] : palette[..colors], slot.IsHard);
        if (!Grader.CanBeCleared(level)) return null;
        var play = Grader.Average(level, Plays);
        return play.Forced >= Forced && !isSet ? null : new Candidate(pieces, level, play.Ease);
    }

    static ColorIndex[] OwnFirst(Drawing drawing, int start) =>
        [.. Enumerable.Range(start, Colors.Length).Select(i => Colors[i % Colors.Length]).OrderBy(color => drawing.Count(sign => sign == '0' + (int)color) == 0)];
}
