namespace Tessaro.LevelEditor;

/// <summary>The board that is edited, drawn with the game's own pieces. It tells the rules of the editor what the mouse does.</summary>
public sealed class EditView : View, IEditCtrlForView
{
    EditTileBoard board = null!;

    public new EditController Controller { get; private set; } = null!;
    /// <summary>In the order of the tiles.</summary>
    public EditTileView[] EditTileViews { get; set; } = [];

    public new static Node Build()
    {
        var board = EditTileBoard.Build();
        var root = Kit.Box(0, 0, board);
        root.Add<EditView>(view => view.board = board);
        return root;
    }

    public void Initialize(EditController editCtrl)
    {
        Controller = editCtrl;
        board.Initialize(this);
    }

    public void UpdateBoard(Tile[] tiles)
    {
        for (var i = 0; i < tiles.Length; i++) EditTileViews[i].UpdateTile(this, tiles[i]);
        DrawEdges();
    }

    void DrawEdges()
    {
        foreach (var view in EditTileViews) view.DrawEdges(Controller.Tiles, ThemeHelper.Themes[ThemeType.Normal]);
    }

    public void UpdateBoard(Tile tile) => Array.Find(EditTileViews, view => view.Tile == tile)?.UpdateTile(this, tile);

    public void ChangeBoardOnTargets(List<Tile> targetTiles)
    {
        foreach (var tile in targetTiles) board.UpdateTileView(tile);
        DrawEdges();
    }

    public void OnClickTile(EditTileView tileView)
    {
        if (Controller.ChangeTile(tileView.TileModel) is { } changed) ChangeBoardOnTargets(changed);
    }

    /// <summary>A quick hand crosses several tiles between two frames.</summary>
    public void Sweep(Pointer pointer, Action<EditTileView> change)
    {
        foreach (var tileView in board.GetCrossed(pointer.Position - pointer.Delta, pointer.Position)) change(tileView);
    }

    /// <summary>A truck goes as a whole, wherever it was pressed.</summary>
    public void ResetTile(EditTileView tileView)
    {
        var tile = Controller.Tiles[tileView.TileModel.index];
        var tiles = tile.Piece is SinkerPiece truck ? truck.TilesInRect(Controller, Controller.Tiles[truck.Index]).ToArray() : [tile];
        foreach (var old in tiles.OfType<Tile>()) board.UpdateTileView(Controller.ResetTile(old.Index));
        DrawEdges();
        EditInspector.IsModified = true;
    }

    /// <summary>The rules then have new tiles everywhere, and the views must not keep the old ones.</summary>
    public void UpdateTileOnBoard(EditTileView tileView)
    {
        Controller.UpdateTile(tileView.TileModel);
        UpdateBoard(Controller.Tiles);
    }

    /// <summary>What the wheel and the keys change when the mouse is there: on all of its tiles, a truck.</summary>
    public EditTileView GetEdited(EditTileView tileView) =>
        Controller.Tiles[tileView.TileModel.index].Piece is SinkerPiece truck ? EditTileViews[truck.Index] : tileView;

    /// <summary>A piece may have another look for the editor.</summary>
    public override EntityView CreateEntityView(Entity entity)
    {
        if (Resources.Build($"Editor_{entity.Index}") is not { } node) return base.CreateEntityView(entity);
        var view = node.Get<EntityView>()!;
        view.Initialize(null, entity);
        return view;
    }
}
