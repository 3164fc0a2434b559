namespace Tessaro.LevelEditor;

/// <summary>A tool that opens or closes a tile.</summary>
public sealed class ToolTileView : Component, IEditToolView
{
    EditTool _tool = null!;
    TileView _tileView = null!;

    public Tile Tile { get; private set; } = null!;
    public TileModel TileModel => Tile.Model;
    public EntityModel? EntityModel { get; private set; }

    public static Node Build()
    {
        var tile = TileView.Build(0, 0).Node;
        tile.Builder = Build;
        tile.Add<Image>(image => image.Color = Color.Clear);
        tile.Add<Button>();
        tile.Add<ToolTileView>();
        return tile;
    }

    protected override void WhenEnabled()
    {
        _tileView = Node.Get<TileView>()!;
        Node.Get<Button>()!.Clicked += OnClick;
    }

    protected override void WhenDisabled() => Node.Get<Button>()!.Clicked -= OnClick;

    public void Initialize(EditTool editTool, EditView view, Tile tile)
    {
        _tool = editTool;
        _tileView.Initialize(view, tile, DrawMode.EditorTool);
        _tileView.SetQuad(tile.IsOpened);
        EntityModel = _tileView.EntityViews.Values.FirstOrDefault()?.Entity.Model;
        Tile = _tileView.Tile;
    }

    public void OnClick() => _tool.OnClickToolTile(this);
}
