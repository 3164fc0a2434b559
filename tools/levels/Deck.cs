namespace Fennoway.Levels;

/// <summary>Deals the drawings to the phases. Each comes again only when most others have been on the table.</summary>
sealed class Deck(IEnumerable<Drawing> drawings, Random luck)
{
    const int Remembered = 4;
    /// <summary>A larger figure would get holes.</summary>
    const int MostTooMany = 12;
    // What weighs against a drawing: each kart too many or too few, its place in the pile, each time it was dealt,
    // a theme like the last ones, an outline like theirs, colours that the phase will hide,
    // and in a first phase karts beyond a multiple of 3, which would go missing.
    const double Size = 1.5, Age = 0.05, Use = 9, SameTheme = 8, SameOutline = 20, Hidden = 15, Odd = 4;

    readonly List<Drawing> cards = [.. drawings.OrderBy(_ => luck.Next())];
    readonly Dictionary<string, int> uses = [];
    readonly Queue<Drawing> last = [];

    /// <summary>One whose size fits and that has not been seen for long, nor anything like it just now.</summary>
    public Drawing Deal(Slot slot)
    {
        // Trucks and barriers take some karts away.
        var least = slot.Least > 0 ? slot.Least + 6 : 0.8 * slot.Figure;
        var card = cards.Index().Where(entry => entry.Item.Karts >= least && entry.Item.Karts <= slot.Figure + MostTooMany).OrderBy(entry =>
            Size * Math.Abs(entry.Item.Karts - slot.Figure) + Age * entry.Index + Use * uses.GetValueOrDefault(entry.Item.Name) + Likeness(entry.Item)
            + (entry.Item.IsPicture() == slot.MostColors > 6 ? Hidden : 0) + (slot.Phase == 1 ? Odd * (entry.Item.Karts % 3) : 0)).First(entry => HasRoom(entry.Item, slot)).Item;
        uses[card.Name] = uses.GetValueOrDefault(card.Name) + 1;
        last.Enqueue(card);
        if (last.Count > Remembered) last.Dequeue();
        cards.Remove(card);
        // Next time it has another colour and looks the other way, if it can.
        cards.Add((card.Theme == "letters" ? card : card.Mirrored()).Recolored());
        return card;
    }

    /// <summary>For the new kind of piece that the phase is to show, and for what makes a level hard.</summary>
    bool HasRoom(Drawing drawing, Slot slot)
    {
        var trial = drawing.Clone();
        Paint.Open(trial, slot.Openness(trial.IsPicture(), slot.MostColors) * trial.Karts);
        var wanted = Pieces.Newest(slot) + (slot.IsHard ? "ggggg" : "");
        return Pieces.Add(trial, wanted, luck).Length == wanted.Length;
    }

    double Likeness(Drawing drawing) =>
        (last.Any(other => other.Theme == drawing.Theme) ? SameTheme : 0)
        + (last.Any(other => HaveSameOutline(drawing, other)) ? SameOutline : 0);

    static bool HaveSameOutline(Drawing one, Drawing other)
    {
        var either = Drawing.Places.Count(place => one.IsOpen(place.X, place.Y) || other.IsOpen(place.X, place.Y));
        var both = Drawing.Places.Count(place => one.IsOpen(place.X, place.Y) && other.IsOpen(place.X, place.Y));
        return both > 0.88 * either;
    }
}
