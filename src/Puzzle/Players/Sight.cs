namespace Tessaro;

/// What a player sees on a board: colours, and how many karts stand between each of them and the way out.
sealed class Sight
{
    const int Never = 1000;
    const int Closed = -2;
    const int Free = -1;
    const int Hidden = 100;

    readonly int[] cells = new int[Constants.Width * Constants.Height];
    readonly int[] cost = new int[Constants.Width * Constants.Height];
    readonly int[] from = new int[Constants.Width * Constants.Height];
    readonly LinkedList<int> open = [];

    public Sight(Tile[] tiles)
    {
        for (var i = 0; i < tiles.Length; i++) cells[i] = Look(tiles[i]);
    }

    static int Look(Tile tile)
    {
        if (tile.CanPassThrough) return Free;
        if (tile.Piece is NormalPiece piece) return tile.HasInvisibleCorver ? Hidden : (int)piece.Color;
        return Closed;
    }

    public IEnumerable<int> Colors => cells.Where(cell => cell >= 0 && cell != Hidden).Distinct().Order();

    /// The karts to take, in their order, to get `wanted` karts of a colour; none when they can't be had.
    public List<int>? Dig(int color, int wanted)
    {
        var saved = (int[])cells.Clone();
        var taps = new List<int>();
        for (var i = 0; i < wanted && taps != null; i++)
        {
            Search();
            var nearest = NearestOf(color);
            if (nearest < 0) taps = null;
            else Take(nearest, taps);
        }
        saved.CopyTo(cells, 0);
        return taps;
    }

    public int ColorAt(int cell) => cells[cell];

    int NearestOf(int color)
    {
        var nearest = -1;
        for (var i = 0; i < cells.Length; i++)
            if (cells[i] == color && cost[i] < Never && (nearest < 0 || cost[i] < cost[nearest])) nearest = i;
        return nearest;
    }

    void Take(int cell, List<int> taps)
    {
        var way = new List<int>();
        for (var i = cell; i >= 0; i = from[i])
            if (cells[i] >= 0) way.Add(i);
        way.Reverse();
        foreach (var i in way) cells[i] = Free;
        taps.AddRange(way);
    }

    /// From the bottom row upwards; each kart that must leave first costs one.
    void Search()
    {
        Array.Fill(cost, Never);
        for (var x = 0; x < Constants.Width; x++) Reach(x, -1, 0);
        while (open.First is { } first)
        {
            open.RemoveFirst();
            var cell = first.Value;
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
        if (cells[cell] == Closed || cost[cell] <= value) return;
        (cost[cell], from[cell]) = (value, before);
        if (before < 0 || value == cost[before]) open.AddFirst(cell);
        else open.AddLast(cell);
    }
}
