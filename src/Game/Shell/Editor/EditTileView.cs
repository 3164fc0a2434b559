namespace Tessaro.LevelEditor;

/// <summary>A tile of the board that is edited. The left button paints, the right one clears, also while the mouse is dragged over it.</summary>
public sealed class EditTileView : Component, IPointerDown, IPointerEnter, IPointerExit
{
    static readonly Color UnderMouse = Color.White.Fade(0.5f);

    TileView tileView = null!;
    EditView view = null!;
    bool isEnteredPointer;

    public Tile Tile { get; private set; } = null!;
    public TileModel TileModel => Tile.Model;

    protected override void WhenEnabled() => tileView = Node.Get<TileView>()!;

    public void UpdateTile(EditView view, Tile tile)
    {
        (this.view, Tile) = (view, tile);
        tileView.Initialize(view, tile, DrawMode.Editor);
        tileView.SetQuad(tile.IsOpened);
        foreach (var entityView in tileView.EntityViews.Values)
            if (entityView.Entity.Index != EntityIndex.None) entityView.OnCreate(view, DrawMode.Editor).Forget();
    }

    /// <summary>Among its neighbours: a closed one has a kerb towards the open ones.</summary>
    public void DrawEdges(Tile[] tiles, Theme theme) => tileView.DrawEdges(tiles, theme);

    public void WhenPointerDown(Pointer pointer) => view.OnClickTile(this);

    public void WhenPointerEnter(Pointer pointer)
    {
        SetEntered(true);
        if (pointer.Pressed != null || WasHeld("MouseLeft")) view.Sweep(pointer, view.OnClickTile);
        else if (WasHeld("MouseRight")) view.Sweep(pointer, view.ResetTile);
    }

    /// <summary>Before this frame: the mouse may have moved here first, or a button go up after its last move.</summary>
    static bool WasHeld(string button) => (Controls.IsHeld(button) || Controls.WentUp(button)) && !Controls.WentDown(button);

    public void WhenPointerExit(Pointer pointer) => SetEntered(false);

    void SetEntered(bool isEntered)
    {
        isEnteredPointer = isEntered;
        Node.Get<Image>()!.Color = isEntered ? UnderMouse : Color.Clear;
    }

    protected override void EachFrame()
    {
        if (!isEnteredPointer) return;
        if (Controls.WentDown("MouseRight") && !Controls.IsHeld("MouseLeft")) view.ResetTile(this);
        view.GetEdited(this).Edit();
    }

    void Edit()
    {
        var changes = false;
        foreach (var entityView in tileView.EntityViews.Values)
        {
            if (!HandChanges.Reach(entityView.Entity, entity => entity.OnAnyKeyDown(view.Controller, Tile))) continue;
            entityView.OnUpdate().Forget();
            changes = true;
        }
        if (changes) view.UpdateTileOnBoard(this);
    }
}
