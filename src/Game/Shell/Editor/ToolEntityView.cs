namespace Tessaro.LevelEditor;

/// <summary>A tool that places a piece. As the preview it also takes the wheel and the keys, and paints what they have made of it.</summary>
public sealed class ToolEntityView : Component, IEditToolView, IPointerEnter, IPointerExit
{
    EntityView entityView = null!;
    bool isEnteredPointer;

    public EditTool Tool { get; private set; } = null!;
    public EditView View { get; private set; } = null!;
    public Tile Tile { get; private set; } = null!;
    public Entity Entity => entityView.Entity;

    public static Node Build(EntityIndex kind)
    {
        var piece = Resources.Build(kind.ToString())!;
        piece.Builder = () => Build(kind);
        piece.Add<Image>(image => image.Color = Color.Clear);
        piece.Add<Button>();
        piece.Add<ToolEntityView>();
        return piece;
    }

    protected override void WhenEnabled()
    {
        entityView = Node.Get<EntityView>()!;
        Node.Get<Button>()!.Clicked += OnClick;
    }

    protected override void WhenDisabled() => Node.Get<Button>()!.Clicked -= OnClick;

    public void Initialize(EditTool editTool, EditView view, Tile tile)
    {
        (Tool, View, Tile) = (editTool, view, tile);
        entityView.Initialize(null, tile.Entities.Values.First());
        entityView.OnCreate(view, DrawMode.EditorTool).Forget();
    }

    public void OnClick() => Tool.OnClickToolTile(this);
    public void WhenPointerEnter(Pointer pointer) => isEnteredPointer = true;
    public void WhenPointerExit(Pointer pointer) => isEnteredPointer = false;

    protected override void EachFrame()
    {
        if (!isEnteredPointer || Node.Name != EditTool.PreviewName) return;
        if (HandChanges.Reach(Entity, entity => entity.OnAnyKeyDown(View.Controller))) entityView.OnUpdate().Forget();
    }
}
