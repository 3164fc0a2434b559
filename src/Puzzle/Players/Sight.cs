namespace Tessaro;

/// <summary>What a player sees on a board: colours, and how many karts stand between each of them and the way out.</summary>
sealed class Sight
{
    public record struct Step(int Tile, int Color);

    const int Never = 1000;
    const int Closed = -2;
    const int Free = -1;
    const int Hidden = 100;

    int[] cells = new int[Constants.Width * Constants.Height];
    /// <summary>Where the kart in a garage's window will stand when it can be taken; elsewhere the cell itself.</summary>
    readonly int[] outlets = [.. Enumerable.Range(0, Constants.Width * Constants.Height)];
    readonly int[] cost = new int[Constants.Width * Constants.Height];
    readonly int[] from = new int[Constants.Width * Constants.Height];
    // Reached at the cost that the search has come to, and at one more.
    Stack<int> near = new(), far = new();
    bool isSearched;

    public Sight(Tile[] tiles)
    {
        for (var i = 0; i < tiles.Length; i++) cells[i] = Look(tiles[i]);
        foreach (var tile in tiles)
            if (tile.Piece is SpawnerPiece garage && garage.ColorIndices.TryPeek(out var next) && garage.GetTargetTile(tiles, tile) is { } target)
                (cells[tile.Index], outlets[tile.Index]) = ((int)next, target.Index);
    }

    static int Look(Tile tile)
    {
        if (tile.CanPassThrough) return Free;
        if (tile.Piece is NormalPiece piece) return tile.HasInvisibleCorver ? Hidden : (int)piece.Color;
        return Closed;
    }

    public IEnumerable<int> Colors => cells.Where(cell => cell >= 0 && cell != Hidden).Distinct().Order();

    /// <summary>The karts to take, in their order, to get `wanted` karts of a colour; none when that takes more than `most` taps.</summary>
    public List<Step>? Dig(int color, int wanted, int most)
    {
        var saved = (int[])cells.Clone();
        var taps = new List<Step>();
        for (; wanted > 0; wanted--)
        {
            if (!isSearched) Search();
            var nearest = NearestOf(color);
            if (nearest < 0 || taps.Count + cost[nearest] + wanted > most) break;
            Take(nearest, taps);
        }
        if (taps.Count > 0) (cells, isSearched) = (saved, false);
        return wanted == 0 ? taps : null;
    }

    int NearestOf(int color)
    {
        var nearest = -1;
        for (var i = 0; i < cells.Length; i++)
            if (cells[i] == color && cost[i] < Never && (nearest < 0 || cost[i] < cost[nearest])) nearest = i;
        return nearest;
    }

    void Take(int cell, List<Step> taps)
    {
        var way = new List<int>();
        for (var i = cell; i >= 0; i = from[i])
            if (cells[i] >= 0) way.Add(i);
        way.Reverse();
        taps.AddRange(way.Select(i => new Step(outlets[i], cells[i])));
        // Nobody sees what a garage brings after that.
        foreach (var i in way) cells[i] = IsGarage(i) ? Closed : Free;
        isSearched = false;
    }

    bool IsGarage(int cell) => outlets[cell] != cell;

    /// <summary>From the bottom row upwards; each kart that must leave first costs one.</summary>
    void Search()
    {
        isSearched = true;
        Array.Fill(cost, Never);
        for (var x = 0; x < Constants.Width; x++) Reach(x, -1, 0);
        while (near.Count + far.Count > 0)
        {
            if (near.Count == 0) (near, far) = (far, near);
            var cell = near.Pop();
            // No way leads through a garage.
            if (IsGarage(cell)) continue;
            var beyond = cost[cell] + (cells[cell] == Free ? 0 : 1);
            var x = cell % Constants.Width;
            if (cell + Constants.Width < cells.Length) Reach(cell + Constants.Width, cell, beyond);
            if (x > 0) Reach(cell - 1, cell, beyond);
            if (x < Constants.Width - 1) Reach(cell + 1, cell, beyond);
            if (cell >= Constants.Width) Reach(cell - Constants.Width, cell, beyond);
        }
    }

    void Reach(int cell, int before, int value)
    {
        if (cells[cell] == Closed || cost[cell] <= value || (IsGarage(cell) && before != outlets[cell])) return;
        (cost[cell], from[cell]) = (value, before);
        (before < 0 || value == cost[before] ? near : far).Push(cell);
    }
}
