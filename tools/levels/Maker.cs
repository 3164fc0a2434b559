namespace Fennoway.Levels;

/// <summary>Makes the boards of a level: tries fittings on a drawing, and keeps what comes closest to the curve.</summary>
sealed class Maker(int seed)
{
    /// <summary>Of the boards tried, those that play best play on, as luck lets a few games look as they should.</summary>
    static readonly int[] Plays = [24, 72, 300];
    const int Tries = 20, PlayOn = 4;
    /// <summary>How many karts more each garage of the next try gets when all games are cleared and none should be.</summary>
    const double Step = 4;
    /// <summary>Before the last few that make the threes come out.</summary>
    const int MostInGarage = 9;
    /// <summary>More games with a dull stretch would be too many.</summary>
    const double MostDull = 0.15;
    /// <summary>Somebody in haste may clear a board so much less often than the curve wants of others, but not more often.</summary>
    const double Haste = 0.2;
    /// <summary>What weighs against a board: its distance from the curve, games in which the row comes to six of seven, and too many dull ones.</summary>
    const double Distance = 2.5, Tight = 0.2, Dull = 4;

    // For boards set by hand. Neighbours in this order are easy to tell apart; each such board starts elsewhere in it.
    static readonly ColorIndex[] Colors =
    [
        ColorIndex.Red, ColorIndex.Blue, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange,
        ColorIndex.Blgr, ColorIndex.Navy, ColorIndex.Brown,
    ];

    /// <summary>The phases grow; only a drawing that belongs to one stays there.</summary>
    public IEnumerable<Board> MakeLevel(IReadOnlyList<(Slot Slot, Drawing[] Drawings)> phases)
    {
        var boards = MakeAll(phases).OrderBy(board => board.Slot.Phase).ToArray();
        var free = new Queue<Board>(boards.Where(board => !board.IsSet).OrderBy(board => board.Karts));
        return boards.Select(board => board.IsSet ? board : free.Dequeue() with { Slot = board.Slot });
    }

    /// <summary>What one phase is too easy or too hard, those made after it make up for. Drawings that belong to a phase come first, as they leave
    /// no choice.</summary>
    IEnumerable<Board> MakeAll(IReadOnlyList<(Slot Slot, Drawing[] Drawings)> phases)
    {
        var (rest, left) = (phases[0].Slot.Ease, phases.Sum(phase => phase.Slot.Weight));
        foreach (var (slot, drawings) in phases.OrderByDescending(phase => phase.Drawings[0].Name == phase.Slot.Name))
        {
            var board = Make(slot, drawings, Math.Pow(Math.Min(1, rest), slot.Weight / left));
            rest /= board.Grade.Average.Ease;
            left -= slot.Weight;
            yield return board;
        }
    }

    Board Make(Slot slot, Drawing[] drawings, double ease)
    {
        // Each phase has its own luck, so it doesn't matter what was made before.
        Dice.Seed(seed + 1000 * slot.Level + slot.Phase);
        var luck = Dice.Another();
        var tried = new List<(Drawing Drawing, Level Level, Grade Grade)>();
        foreach (var drawing in drawings)
        {
            var queue = 2.0 + slot.Phase;
            for (var i = 0; i < Tries; i++)
            {
                if (Try(slot, drawing, (int)Math.Round(queue), luck) is not { } level) continue;
                tried.Add((drawing, level, Grader.Grade(level, Plays[0])));
                queue = Math.Clamp(queue + Step * (tried[^1].Grade.Average.Ease - ease), 0, MostInGarage);
            }
        }
        if (tried.Count == 0) throw new InvalidDataException($"{string.Join(", ", drawings.Select(drawing => drawing.Name))} can't be emptied with {Pieces.For(slot)}");
        foreach (var plays in Plays.Skip(1))
            tried = [.. tried.OrderBy(board => Faults(board.Grade)).Take((tried.Count + PlayOn - 1) / PlayOn).Select(board => board with { Grade = Grader.Grade(board.Level, plays) })];
        var best = tried.MinBy(board => Faults(board.Grade));
        return new Board(slot, best.Drawing.Name, best.Drawing.Name == slot.Name ? Pieces.None : Pieces.For(slot), best.Level, best.Grade);

        double Faults(Grade grade) => Distance * (Math.Abs(grade.Average.Ease - ease) + Math.Abs(grade.Quick.Ease - Math.Clamp(grade.Quick.Ease, ease - Haste, ease)))
            + Tight * grade.Average.Close + Dull * Math.Max(0, grade.Average.Dull - MostDull);
    }

    /// <summary>The figure stays what it is. What makes a board hard are the karts that garages beside it bring: nobody sees them before.</summary>
    static Level? Try(Slot slot, Drawing original, int queue, Random luck)
    {
        var drawing = original.Clone();
        var isSet = drawing.Name == slot.Name;
        var palette = isSet ? OwnFirst(drawing, slot.Level) : [.. drawing.Largest().Take(2), .. drawing.Others()];
        if (!isSet)
        {
            if (!Pieces.Add(drawing, Pieces.For(slot), luck)) return null;
            var garages = queue == 0 || !slot.HasGarages ? 0 : luck.Next(2, 5);
            while (drawing.Count(Sign.IsGarage) < garages && Garages.Add(drawing, luck)) { }
            Paint.Strew(drawing, slot.Odd, luck);
        }
        Count.Thin(drawing, isSet);
        if (!isSet && !CanBegin(drawing)) return null;
        Count.ToThrees(drawing);
        var spawns = Count.Spawns(drawing, isSet ? 2 + luck.Next(2) : queue);
        if (drawing.Karts + spawns < slot.Least && !isSet) return null;
        var colors = slot.Colors + (slot.Level < 10 ? 0 : luck.Next(3));
        // It has next to none of its own.
        if (isSet) colors = Math.Max(colors, Math.Min(slot.Level + 2, 4));
        var level = BoardWriter.ToLevel(drawing, spawns, drawing.HasOnlyOwnColors() ? [] : [.. palette.Take(colors)], slot.IsHard);
        return Grader.CanBeCleared(level) ? level : null;
    }

    /// <summary>Garages don't lock the whole figure in, and the key has to be won.</summary>
    static bool CanBegin(Drawing drawing)
    {
        var free = drawing.AtRoad().Select(place => drawing[place.X, place.Y]).ToArray();
        return Array.Exists(free, char.IsDigit) && !free.Contains(Sign.Key);
    }

    static ColorIndex[] OwnFirst(Drawing drawing, int start) =>
        [.. Enumerable.Range(start, Colors.Length).Select(i => Colors[i % Colors.Length]).OrderBy(color => drawing.Count(sign => sign == '0' + (int)color) == 0)];
}
