namespace Fennoway.Levels;

/// <summary>Closes a part of the board off with barriers, and leaves the key far back in the rest.</summary>
static class Treasure
{
    /// <summary>More would cut a figure in two.</summary>
    const int MostBarriers = 4;

    public static bool Add(Drawing drawing, Random luck)
    {
        var cuts = Cuts(drawing).OrderBy(cut => cut.Length).ToArray();
        if (cuts.Length == 0) return false;
        // Narrow places make the best gates.
        var narrow = cuts.TakeWhile(cut => cut.Length <= cuts[0].Length + 1).ToArray();
        foreach (var (x, y) in narrow[luck.Next(narrow.Length)]) drawing[x, y] = Sign.Barrier;
        var steps = drawing.Distances();
        var far = drawing.KartPlaces().Where(place => steps[place.X, place.Y] >= 0)
            .OrderByDescending(place => drawing.IsField(place.X, place.Y)).ThenByDescending(place => steps[place.X, place.Y]).Take(4).ToArray();
        var key = far[luck.Next(far.Length)];
        drawing[key.X, key.Y] = Sign.Key;
        return true;
    }

    /// <summary>Rows and columns of karts between two walls, when they part enough of the board from the way out, but not too much.
    /// The figure goes on behind and before them: a gate at its edge would hide its outline.</summary>
    static IEnumerable<(int X, int Y)[]> Cuts(Drawing drawing)
    {
        foreach (var run in Runs(drawing))
        {
            var cut = run.SelectMany(place => drawing.Both(place.X, place.Y)).Distinct().ToArray();
            if (cut.Length > MostBarriers) continue;
            if (cut.Any(place => !drawing.IsField(place.X, place.Y) || drawing.ClosedSides(place.X, place.Y) > 1)) continue;
            var closed = drawing.Clone();
            foreach (var (x, y) in cut) closed[x, y] = Sign.Barrier;
            var steps = closed.Distances();
            var behind = closed.KartPlaces().Count(place => steps[place.X, place.Y] < 0);
            if (behind >= 6 && behind <= 0.6 * drawing.Karts) yield return cut;
        }
    }

    static IEnumerable<(int X, int Y)[]> Runs(Drawing drawing)
    {
        for (var y = 1; y < Drawing.Height; y++)
            foreach (var run in Split(Enumerable.Range(0, Drawing.Width).Select(x => (X: x, Y: y)), drawing)) yield return run;
        for (var x = 0; x < Drawing.Width; x++)
            foreach (var run in Split(Enumerable.Range(0, Drawing.Height).Select(y => (X: x, Y: y)), drawing)) yield return run;
    }

    static IEnumerable<(int X, int Y)[]> Split(IEnumerable<(int X, int Y)> line, Drawing drawing)
    {
        var run = new List<(int X, int Y)>();
        foreach (var place in line.Append((X: -1, Y: -1)))
        {
            if (drawing.IsOpen(place.X, place.Y)) run.Add(place);
            else if (run.Count > 0)
            {
                yield return [.. run];
                run.Clear();
            }
        }
    }
}
