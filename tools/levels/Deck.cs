namespace Fennoway.Levels;

/// <summary>Deals the drawings to the phases. Each comes again only when most others have been on the table.</summary>
sealed class Deck(IEnumerable<Drawing> drawings, Random luck)
{
    /// <summary>Cards, also those that others were preferred to: with two for each phase, the last two phases.</summary>
    const int Remembered = 4;
    /// <summary>Levels.</summary>
    const int Soon = 10;
    // What weighs against a drawing: each kart too many or too few, each time that it was dealt, its figure within ten levels above all,
    // a theme like the last ones, and an outline like theirs.
    const double Size = 2.5, Use = 9, Again = 60, SameTheme = 8, SameOutline = 20;
    /// <summary>Karts that pieces may take the place of: a phase is never smaller than the first one of a tutorial.</summary>
    const int Spare = 6;

    readonly List<Drawing> cards = [.. drawings.OrderBy(_ => luck.Next())];
    readonly List<(int Level, Drawing Card)> dealt = [];

    /// <summary>To choose from: not every drawing plays well, and few can be hard.</summary>
    public Drawing[] Deal(Slot slot) => [.. Enumerable.Range(0, slot.IsWall ? 8 : 2).Select(_ => DealOne(slot))];

    /// <summary>One whose size fits and that has not been seen for long, nor anything like it just now.</summary>
    Drawing DealOne(Slot slot)
    {
        var card = cards.Select(Paint.Shaded).OrderBy(card => Size * Math.Abs(card.Karts - slot.Figure) + Likeness(card, slot.Level))
            .First(card => card.Karts >= slot.Least + Spare && Pieces.Add(card.Clone(), Pieces.For(slot), luck));
        dealt.Add((slot.Level, card));
        // Next time its figure has other colours and looks the other way, if it can.
        for (var i = 0; i < cards.Count; i++)
            if (cards[i].Figure == card.Figure) cards[i] = (card.Theme == "letters" ? cards[i] : cards[i].Mirrored()).Recolored();
        return card;
    }

    double Likeness(Drawing drawing, int level)
    {
        var figures = dealt.Where(other => other.Card.Figure == drawing.Figure).ToArray();
        var last = dealt.TakeLast(Remembered).Select(other => other.Card).ToArray();
        return Use * figures.Count(other => other.Card.Name == drawing.Name)
            + (Array.Exists(figures, other => other.Level >= level - Soon) ? Again : 0)
            + (Array.Exists(last, other => other.Theme == drawing.Theme) ? SameTheme : 0)
            + (Array.Exists(last, other => HaveSameOutline(drawing, other)) ? SameOutline : 0);
    }

    static bool HaveSameOutline(Drawing one, Drawing other)
    {
        var either = Drawing.Places.Count(place => one.IsOpen(place.X, place.Y) || other.IsOpen(place.X, place.Y));
        var both = Drawing.Places.Count(place => one.IsOpen(place.X, place.Y) && other.IsOpen(place.X, place.Y));
        return both > 0.88 * either;
    }
}
