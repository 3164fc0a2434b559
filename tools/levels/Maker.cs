namespace Fennoway.Levels;

/// <summary>Makes the boards of a level: tries fittings and colours on a drawing, and keeps what comes closest to the curve.</summary>
sealed class Maker(int seed)
{
    const int Tries = 12;
    const int MostTries = 90;
    // Luck lets a few games look as they should: a board that seems near the curve is played often before it counts.
    const int Plays = 24;
    const int ManyPlays = 100;
    /// <summary>The best of many boards had luck, too: it is played anew, which also shows rare runs of taps without a choice.</summary>
    const int LastPlays = 250;
    /// <summary>Most boards are easier than a hard phase should be, so one that seems right was lucky: several play on for it.</summary>
    const int Finalists = 6;
    const double Promising = 0.08, Near = 0.03;
    /// <summary>How much hotter the next try gets when all games are cleared and none should be.</summary>
    const double Step = 20;
    /// <summary>Heat beyond the colours that a phase may have: more garages, and more karts in each.</summary>
    const int MostExtra = 4;
    /// <summary>A figure with so many karts too many loses the lowest; those that garages bring count, too.</summary>
    const int Forecourt = 9, MostTooMany = 13;
    /// <summary>Garages may not take the place of more of a figure's karts.</summary>
    const int MostCut = 6;
    /// <summary>So many taps in a row without a choice are dull.</summary>
    const int Forced = 6;

    // Neighbours in this order are easy to tell apart; each level starts elsewhere in it.
    static readonly ColorIndex[] Colors =
    [
        ColorIndex.Red, ColorIndex.Blue, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange,
        ColorIndex.Blgr, ColorIndex.Navy, ColorIndex.Brown,
    ];

    /// <summary>The phases grow; only a drawing that belongs to one stays there.</summary>
    public IEnumerable<Board> MakeLevel(IReadOnlyList<(Slot Slot, Drawing Drawing)> phases)
    {
        var boards = MakeAll(phases).OrderBy(board => board.Slot.Phase).ToArray();
        var free = new Queue<Board>(boards.Where(board => !board.IsSet).OrderBy(board => board.Karts));
        return boards.Select(board => board.IsSet ? board : free.Dequeue() with { Slot = board.Slot });
    }

    /// <summary>What a phase is too easy or too hard, the next ones make up for. Those that leave no choice come first; the last phase has the most
    /// to lose.</summary>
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
        for (var i = 1; i <= MostTries; i++)
        {
            // Not every drawing has room for pieces.
            var pieces = i <= MostTries / 2 || candidates.Count > 0 ? Pieces.For(slot, heat - slot.MostColors, luck) : "";
            var candidate = Try(slot, drawing, heat, pieces, luck);
            if (candidate != null && Distance(candidate) < Promising) candidate = candidate.Graded();
            // It may have been the heat, or pieces that had no room.
            if (candidate == null || IsDull(candidate)) heat = Math.Max(heat - luck.Next(2), slot.LeastColors);
            else
            {
                candidates.Add(candidate);
                heat = Math.Clamp(heat + (int)Math.Round(Step * (candidate.Ease - ease)), slot.LeastColors, slot.MostColors + MostExtra);
            }
            if (candidates.Count(IsNear) < slot.Choice && candidates.Count < (slot.IsHard ? 3 * Tries : Tries) && i < MostTries) continue;
            if (Best() is { } best) return new Board(slot, drawing.Name, best.Pieces, best.Level, best.Grade!);
            candidates.Clear();
        }
        throw new InvalidDataException($"The drawing {drawing.Name} can't be emptied, or leaves no choice");

        double Distance(Candidate candidate) => Math.Abs(candidate.Ease - ease);
        bool IsNear(Candidate candidate) => candidate.Grade != null && Distance(candidate) < Near;
        bool IsDull(Candidate candidate) => candidate.Grade?.Forced >= Forced && drawing.Name != slot.Name;
        Candidate? Best()
        {
            var ranked = candidates.OrderBy(candidate => !IsNear(candidate))
                .ThenBy(candidate => IsNear(candidate) ? candidate.Grade!.Quick.Ease : Distance(candidate))
                .Select(candidate => candidate.Graded()).Where(candidate => !IsDull(candidate));
            var played = ranked.Take(slot.IsHard ? Finalists : candidates.Count)
                .Select(candidate => candidate with { Grade = Grader.Grade(candidate.Level, LastPlays) }).Where(candidate => !IsDull(candidate));
            return (slot.IsHard ? played.MinBy(candidate => Math.Abs(candidate.Grade!.Average.Ease - ease)) : played.FirstOrDefault()) ?? ranked.FirstOrDefault();
        }
    }

    sealed record Candidate(string Pieces, Level Level, double Ease, Grade? Grade = null)
    {
        public Candidate Graded()
        {
            if (Grade != null) return this;
            var grade = Grader.Grade(Level, ManyPlays);
            return this with { Grade = grade, Ease = grade.Average.Ease };
        }
    }

    /// <summary>The more heat, the more colours, and the less of the figure keeps its own. What goes beyond the colours that the phase may have
    /// comes out of garages: nobody sees it before.</summary>
    static Candidate? Try(Slot slot, Drawing original, int heat, string pieces, Random luck)
    {
        var drawing = original.Clone();
        var isSet = drawing.Name == slot.Name;
        var colors = Math.Min(heat, slot.MostColors);
        var palette = isSet ? OwnFirst(drawing, slot.Level) : Paint.Open(drawing, slot.Openness(drawing.IsPicture(), heat) * drawing.Karts);
        if (!isSet)
        {
            var (wanted, newest) = (pieces, Pieces.Newest(slot));
            pieces = Pieces.Add(drawing, wanted, luck);
            if (wanted.Contains(newest) && !pieces.Contains(newest)) return null;
        }
        var garages = drawing.Count(Sign.IsGarage);
        // Garages with more would leave little of the figure.
        var each = Math.Clamp(2 + luck.Next(2) + (heat - colors) / 2, 2, Math.Max(2, slot.Karts / 2 / Math.Max(1, garages)));
        var hidden = each * garages;
        var most = slot.Karts + Math.Min(Forecourt, MostTooMany - hidden);
        if (!isSet && hidden > 0 && drawing.Karts > most + MostCut) return null;
        Count.Thin(drawing, isSet ? int.MaxValue : most, isSet);
        Count.ToThrees(drawing);
        var spawns = Count.Spawns(drawing, each);
        if (drawing.Karts + spawns < slot.Least && !isSet) return null;
        var level = BoardWriter.ToLevel(drawing, spawns, drawing.HasOnlyOwnColors() ? [] : palette[..colors], slot.IsHard);
        if (!Grader.CanBeCleared(level)) return null;
        var play = Grader.Average(level, Plays);
        return play.Forced >= Forced && !isSet ? null : new Candidate(pieces, level, play.Ease);
    }

    static ColorIndex[] OwnFirst(Drawing drawing, int start) =>
        [.. Enumerable.Range(start, Colors.Length).Select(i => Colors[i % Colors.Length]).OrderBy(color => drawing.Count(sign => sign == '0' + (int)color) == 0)];
}
