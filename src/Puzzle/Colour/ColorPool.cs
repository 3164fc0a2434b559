namespace Tessaro;

/// <summary>The colours that a start hands out, before they have an order.</summary>
static class ColorPool
{
    /// <summary>Three of each colour drawn. A board that is still being edited may have an odd count or no candidates; it must start all the
    /// same.</summary>
    public static List<ColorIndex> Of(int count, List<ColorIndex> colors)
    {
        IReadOnlyList<ColorIndex> candidates = colors.Count > 0 ? colors : Constants.UsableColors;
        var triples = (count + 2) / 3;
        var drawn = candidates.Take(triples).ToList();
        while (drawn.Count < triples) drawn.Add(Utility.PickRandom(candidates));
        return [.. drawn.SelectMany(color => Enumerable.Repeat(color, 3))];
    }
}
