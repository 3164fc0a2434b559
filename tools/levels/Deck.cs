namespace Fennoway.Levels;

/// Deals the drawings to the phases. Each comes again only when most others have been on the table.
sealed class Deck(IEnumerable<Drawing> drawings, Random luck)
{
    // What weighs against a drawing: each kart too many or too few, its place in the pile, a theme like the last ones, each time it was dealt.
    const double Size = 1, Age = 0.05, SameTheme = 8, Use = 9;
    readonly Dictionary<string, int> uses = [];
    readonly List<Drawing> cards = [.. drawings.OrderBy(_ => luck.Next())];
    readonly Queue<string> themes = new(["", "", ""]);

    /// One whose size fits and that has not been seen for long, nor anything like it just now.
    public Drawing Deal(int karts)
    {
        var (_, card) = cards.Index().Where(entry => entry.Item.Karts > 0.75 * karts).MinBy(entry => Size * Math.Abs(entry.Item.Karts - karts) + Age * entry.Index
            + Use * uses.GetValueOrDefault(entry.Item.Name) + (IsLikeLast(entry.Item) ? SameTheme : 0));
        uses[card.Name] = uses.GetValueOrDefault(card.Name) + 1;
        themes.Dequeue();
        themes.Enqueue(card.Theme);
        cards.Remove(card);
        cards.Add(card.Mirrored());
        return card;
    }

    /// The small boards are of all kinds.
    bool IsLikeLast(Drawing drawing) => drawing.Theme != "small" && themes.Contains(drawing.Theme);
}
