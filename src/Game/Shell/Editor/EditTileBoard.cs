using System.Numerics;

namespace Tessaro.LevelEditor;

/// <summary>The grid of tiles under the mouse.</summary>
public sealed class EditTileBoard : Component
{
    readonly List<EditTileView> tilesOnBoard = [];
    GridLayout gridBoard = null!;
    EditView _view = null!;

    public int Height { get; } = Constants.Height;
    public int Width { get; } = Constants.Width;

    public static EditTileBoard Build()
    {
        var root = Kit.Box(Constants.Width * Constants.CellSize, Constants.Height * Constants.CellSize);
        root.Add<Canvas>(canvas => (canvas.Order, canvas.SortsByDepth) = (View.CanvasOrder, true));
        root.Add<GridLayout>(grid => (grid.Cell, grid.Columns, grid.GrowsUp) = (new Vector2(Constants.CellSize), Constants.Width, true));
        return root.Add<EditTileBoard>();
    }

    protected override void WhenEnabled() => gridBoard = Node.Get<GridLayout>()!;

    public void Initialize(EditView editView)
    {
        _view = editView;
        Clear();
        for (var i = 0; i < Height * Width; i++) tilesOnBoard.Add(AddTile(i % Width, i / Width));
        editView.EditTileViews = [.. tilesOnBoard];
    }

    EditTileView AddTile(int x, int y)
    {
        var tile = View.CellAt(x, y).Node;
        // It takes the mouse.
        tile.Add<Image>(image => (image.Picture, image.Color) = (Kit.Field(Constants.CellSize, Constants.CellSize, corner: 14).Picture, Color.Clear));
        var view = tile.Add<EditTileView>();
        gridBoard.Holds(tile);
        return view;
    }

    public void UpdateTileView(Tile tile) => tilesOnBoard.Find(view => view.TileModel.index == tile.Index)?.UpdateTile(_view, tile);

    /// <summary>The tiles on the way between two places of the world, without the one where it begins.</summary>
    public List<EditTileView> GetCrossed(Vector2 from, Vector2 to)
    {
        var (start, end) = (CellAt(from), CellAt(to));
        var steps = 2 * (int)MathF.Ceiling(Vector2.Distance(start, end));
        var cells = Enumerable.Range(1, steps).Select(i => Floor(Vector2.Lerp(start, end, (float)i / steps)));
        return [.. cells.Distinct().Where(cell => cell != Floor(start) && IsOnBoard(cell)).Select(cell => tilesOnBoard[(int)(cell.X + Width * cell.Y)])];
    }

    /// <summary>In cells, from the lower left corner.</summary>
    Vector2 CellAt(Vector2 world)
    {
        var local = Node.FromWorld(new Vector3(world, 0));
        return new Vector2(local.X, local.Y) / Constants.CellSize + new Vector2(Width, Height) / 2;
    }

    static Vector2 Floor(Vector2 place) => new(MathF.Floor(place.X), MathF.Floor(place.Y));
    bool IsOnBoard(Vector2 cell) => cell.X >= 0 && cell.X < Width && cell.Y >= 0 && cell.Y < Height;

    protected override void WhenDisabled() => Clear();

    void Clear()
    {
        foreach (var view in tilesOnBoard) view.Node.DestroyNow();
        tilesOnBoard.Clear();
    }
}
