namespace Fennoway.Levels;

/// Deals the drawings to the phases. Each comes again only when most others have been on the table.
sealed class Deck(IEnumerable<Drawing> drawings, Random luck)
{
    const int Remembered = 4;
    // What weighs against a drawing: each kart too many or too few, its place in the pile, each time it was dealt,
    // a theme like the last ones, and an outline like theirs.
    const double Size = 1, Age = 0.05, Use = 9, SameTheme = 8, SameOutline = 20;

    readonly List<Drawing> cards = [.. drawings.OrderBy(_ => luck.Next())];
    readonly Dictionary<string, int> uses = [];
    readonly Queue<Drawing> last = [];

    /// One whose size fits and that has not been seen for long, nor anything like it just now.
    public Drawing Deal(int karts, int least)
    {
        var (_, card) = cards.Index().Where(entry => entry.Item.Karts > Math.Max(0.75 * karts, least)).MinBy(entry =>
            Size * Math.Abs(entry.Item.Karts - karts) + Age * entry.Index + Use * uses.GetValueOrDefault(entry.Item.Name) + Likeness(entry.Item));
        uses[card.Name] = uses.GetValueOrDefault(card.Name) + 1;
        last.Enqueue(card);
        if (last.Count > Remembered) last.Dequeue();
        cards.Remove(card);
        cards.Add(card.Mirrored());
        return card;
    }

    /// The small boards are of all kinds, whatever their theme.
    double Likeness(Drawing drawing) =>
        (drawing.Theme != "small" && last.Any(other => other.Theme == drawing.Theme) ? SameTheme : 0)
        + (last.Any(other => HaveSameOutline(drawing, other)) ? SameOutline : 0);

    static bool HaveSameOutline(Drawing one, Drawing other)
    {
        var either = Drawing.Places.Count(place => one.IsOpen(place.X, place.Y) || other.IsOpen(place.X, place.Y));
        var both = Drawing.Places.Count(place => one.IsOpen(place.X, place.Y) && other.IsOpen(place.X, place.Y));
        return both > 0.78 * either;
    }
}
