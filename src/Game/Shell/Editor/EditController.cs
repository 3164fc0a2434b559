namespace Tessaro.LevelEditor;

/// <summary>Holds the level that is edited, with tiles that show how it stands when a game begins.</summary>
public sealed class EditController : Controller, IEditInspectorEventListener
{
    readonly IEditCtrlForView view;
    readonly IEditCtrlForTool tool;

    public EditController(IEditCtrlForView editGameView, IEditCtrlForTool tool)
    {
        (BoardWidthOpened, BoardHeightOpened) = (8, 11);
        (view, this.tool) = (editGameView, tool);
    }

    public int BoardWidthOpened { get; set; }
    public int BoardHeightOpened { get; set; }

    public void EditGame(Level level)
    {
        CurrentLevel = level;
        Tiles = [.. level.tiles.Select(model => new Tile(model))];
        InitializeAfterCreateEntity();
    }

    public void LoadLevel(Level getLevel)
    {
        (BoardWidthOpened, BoardHeightOpened) = (Constants.Width, Constants.Height);
        EditGame(getLevel);
        view.UpdateBoard(Tiles);
    }

    public void MakeLevel1() => LoadLevel(new Level());

    public void SetColorCandidates(List<ColorIndex> colorCandidates) => CurrentLevel.colorCandidates = [.. colorCandidates];

    /// <summary>Opens a rectangle. What lies on closed tiles stays there.</summary>
    public void ResizeBoard(int boardHeight, int boardWidth)
    {
        var rows = PickTargetIndex(boardHeight, Constants.Height);
        var columns = PickTargetIndex(boardWidth, Constants.Width);
        foreach (var tile in CurrentLevel.tiles) tile.isOpened = !columns.Contains(tile.X) && !rows.Contains(tile.Y);
        EditGame(CurrentLevel);
        view.UpdateBoard(Tiles);
        (BoardWidthOpened, BoardHeightOpened) = (boardWidth, boardHeight);
    }

    /// <summary>The lines to close, from both sides in turn.</summary>
    static HashSet<int> PickTargetIndex(int range, int max)
    {
        var left = Enumerable.Range(0, max).ToList();
        for (var n = max - Math.Max(0, range); n > 0; n--) left.RemoveAt(n % 2 == 1 ? left.Count - 1 : 0);
        return [.. Enumerable.Range(0, max).Except(left)];
    }

    public void ChangeAllEmptyInfoRandom()
    {
        var empty = CurrentLevel.tiles.Where(tile => tile.isOpened && tile.entityModels.Count == 0 && Tiles[tile.index].Piece == null).ToArray();
        foreach (var tile in empty) tile.entityModels.Add(ModelTemplates.NormalEntityModel(ColorIndex.Random));
        EditGame(CurrentLevel);
        view.ChangeBoardOnTargets([.. empty.Select(tile => Tiles[tile.index])]);
    }

    /// <summary>Paints the chosen tool there. Returns the tiles to be drawn anew, or none when no tool is chosen.</summary>
    public List<Tile>? ChangeTile(TileModel tileModel)
    {
        if (tool.GetCurrentTile() is not { } current) return null;
        var index = tileModel.index;
        var painted = current.Model.Clone();
        painted.index = index;
        List<Tile> changed = [];
        if (painted.entityModels is [{ layer: Layer.Cover } cover, ..]) painted = CoverOver(CurrentLevel.tiles[index], cover);
        else if (painted.Entities is [SinkerPiece truck, ..] && !MakeRoomFor(truck, index, changed)) return changed;
        changed.Add(Place(painted));
        InitializeAfterCreateEntity();
        EditInspector.IsModified = true;
        return changed;
    }

    /// <summary>What lies below the cover stays.</summary>
    static TileModel CoverOver(TileModel tile, EntityModel cover)
    {
        var covered = tile.Clone();
        covered.entityModels.RemoveAll(model => model.layer == Layer.Cover);
        covered.entityModels.Add(cover);
        covered.isOpened = true;
        return covered;
    }

    /// <summary>Never beyond the board, nor over another truck.</summary>
    bool MakeRoomFor(SinkerPiece truck, int index, List<Tile> changed)
    {
        var room = truck.TilesInRect(this, Tiles[index]).ToArray();
        if (room.Any(tile => tile is null or { Piece: SinkerPiece })) return false;
        foreach (var tile in room.OfType<Tile>())
        {
            tile.RemoveLayer(Layer.Piece);
            tile.Model.entityModels.RemoveAll(model => model.layer == Layer.Piece);
            CurrentLevel.tiles[tile.Index] = tile.Model.Clone();
            changed.Add(tile);
        }
        return true;
    }

    public Tile ResetTile(int tileIndex)
    {
        var empty = ModelTemplates.TileToolModel[0].Model;
        empty.index = tileIndex;
        var tile = Place(empty);
        // A truck may have stood below what was taken away.
        InitializeAfterCreateEntity();
        return tile;
    }

    Tile Place(TileModel model)
    {
        FreeTruckAt(model.index);
        CurrentLevel.tiles[model.index] = model;
        return Tiles[model.index] = new Tile(model);
    }

    /// <summary>A truck whose root goes leaves its other tiles, too.</summary>
    void FreeTruckAt(int index)
    {
        if (Tiles[index].Piece is not SinkerPiece truck || truck.Index != index) return;
        foreach (var tile in Tiles)
            if (ReferenceEquals(tile.Piece, truck)) tile.RemoveLayer(Layer.Piece);
    }

    /// <summary>Takes over what the wheel or the keys have changed there.</summary>
    public void UpdateTile(TileModel editTile)
    {
        CurrentLevel.tiles[editTile.index] = editTile.Clone();
        EditGame(CurrentLevel);
        EditInspector.IsModified = true;
    }
}
