namespace Fennoway.Levels;

/// Deals the drawings to the phases. Each comes again only when most others have been on the table.
sealed class Deck(IEnumerable<Drawing> drawings, Random luck)
{
    const double Age = 0.12;
    readonly List<Drawing> cards = [.. drawings.OrderBy(_ => luck.Next())];

    /// One whose size fits and that has not been seen for long.
    public Drawing Deal(int karts)
    {
        var (_, card) = cards.Index().MinBy(entry => Math.Abs(entry.Item.Karts - karts) + Age * entry.Index);
        cards.Remove(card);
        cards.Add(card.Mirrored());
        return card;
    }
}
