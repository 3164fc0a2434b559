using System.Numerics;
using Record;

namespace Tessaro;

/// <summary>A cell of the board with the views of what stands on it. The ground is drawn in one piece from what the closed cells tell.</summary>
public partial class TileView : Component
{
    const float PitSeconds = 0.2f;

    readonly Dictionary<Layer, EntityView> entityViews = [];
    TileBlock? tile;
    Node? quad;
    Image? pit;
    bool hasPit;

    public TileQuadrantView Ld { get; } = new(180);
    public TileQuadrantView Lu { get; } = new(270);
    public TileQuadrantView Ru { get; } = new(0);
    public TileQuadrantView Rd { get; } = new(90);

    public Tile Tile { get; private set; } = null!;
    public View? View { get; private set; }
    public DrawMode DrawMode { get; private set; }
    public IReadOnlyDictionary<Layer, EntityView> EntityViews => entityViews;
    /// <summary>A closed cell, where the lawn grows.</summary>
    public bool ShowsBlock { get; private set; }
    /// <summary>An open one.</summary>
    public bool ShowsFloor { get; private set; }

    public static TileView Build(float x, float y)
    {
        // Pieces cast their shadows to the lower right: what stands there has to be drawn later.
        var depth = y / Constants.CellSize * 0.1f - x / Constants.CellSize * 0.01f;
        var node = new Node("TileView") { Extent = new Vector2(Constants.CellSize), LocalPosition = new Vector3(x, y, depth) };
        return node.Add<TileView>();
    }

    public void Initialize(View? view, Tile tile, DrawMode drawMode)
    {
        (View, Tile, DrawMode) = (view, tile, drawMode);
        Node.Name = $"TileView({tile.X},{tile.Y})";
        Redraw();
        foreach (var entityView in entityViews.Values) entityView.Node.DestroyNow();
        entityViews.Clear();
        SetPit(false);
        foreach (var entity in tile.Entities.Values)
        {
            // A truck is shown on the cell of its root alone.
            if (entity is SinkerPiece { Index: not -1 } truck && truck.Index != tile.Index) continue;
            if (view != null) AddEntityView(view.CreateEntityView(entity));
        }
    }

    public void Redraw()
    {
        ShowsBlock = !Tile.IsOpened;
        if (DrawMode == DrawMode.Game) return;
        if (tile == null)
        {
            Node.Holds(tile = TileBlock.Build());
            tile.Node.ToBack();
            // Alone, until somebody draws it among its neighbours.
            DrawQuadrant(true, true, true, true, true, true, true, true);
        }
        tile.Node.Active = ShowsBlock;
    }

    public void SetQuad(bool enable)
    {
        ShowsFloor = enable;
        if (DrawMode == DrawMode.Game) return;
        quad ??= EditorPicture("quad", "#C6CEE1");
        quad.Active = enable;
    }

    /// <summary>The editor has no ground, so its cells show themselves, a little apart.</summary>
    Node EditorPicture(string name, string color)
    {
        var picture = Kit.Field(Constants.CellSize * 0.9f, Constants.CellSize * 0.9f, Color.Of(color), 12).Named(name).Node;
        Node.Holds(picture);
        // Behind the truck that reaches here from another cell.
        picture.LocalPosition = new Vector3(0, 0, 30);
        picture.ToBack();
        return picture;
    }

    public void SetTile(Tile tile) => Tile = tile;

    public void AddEntityView(EntityView entityView)
    {
        Take(entityView);
        entityView.Node.LocalPosition = Vector3.Zero;
        entityView.Node.LocalScale = Vector3.One;
        entityView.ResizeTo(1, 0);
        entityView.Initialize(this, entityView.Entity);
    }

    /// <summary>It stays where it is on the screen, and drives here by itself.</summary>
    public void AddEntityViewAsync(EntityView entityView)
    {
        Take(entityView);
        entityView.Node.LocalScale = Vector3.One;
        entityView.Initialize(this, entityView.Entity);
    }

    void Take(EntityView entityView)
    {
        entityViews.Add(entityView.Entity.Layer, entityView);
        entityView.Node.SetParent(Node);
    }

    public void RemoveEntityView(EntityView entityView)
    {
        entityViews.Remove(entityView.Entity.Layer);
        entityView.Initialize(null, entityView.Entity);
        if (entityView is NormalPieceView) SetPit(false);
    }

    /// <summary>The view of that very entity.</summary>
    public EntityView? ViewOf(Entity entity) =>
        entityViews.TryGetValue(entity.Layer, out var view) && ReferenceEquals(view.Entity, entity) ? view : null;

    /// <summary>The floor sinks under a piece that cannot leave.</summary>
    public void SetPit(bool enable)
    {
        if (hasPit == enable) return;
        hasPit = enable;
        if (pit == null)
        {
            pit = new Node("Pit") { Extent = new Vector2(Constants.CellSize), LocalPosition = new Vector3(0, 0, 20) }.Add<Image>();
            (pit.Picture, pit.Catches, pit.Color) = (Pit.Picture, false, Color.Clear);
            Node.Holds(pit);
        }
        Tween.Kill(pit);
        pit.FadeTo(enable ? 1 : 0, PitSeconds).Named(pit);
    }

    public void DrawEdges(Tile[] tiles, Theme theme)
    {
        DestroyDeco();
        if (Tile.IsOpened)
        {
            ShowsBlock = false;
            if (tile != null) tile.Node.Active = false;
            SetQuad(true);
            return;
        }
        Reset();
        var near = TileUtility.GetAdjacentWithDiagonalTiles(Tile, tiles);
        DrawQuadrant(IsOpen(near.Left), IsOpen(near.Right), IsOpen(near.Up), near.Down == null || near.Down.IsOpened,
            IsOpen(near.LeftDown), IsOpen(near.LeftUp), IsOpen(near.RightUp), IsOpen(near.RightDown));
        if (Tile.Y == TileUtility.GetBottomY(tiles)) SetBottomMesh(true);
        if (DrawMode == DrawMode.Game) DrawDeco(theme);
    }

    static bool IsOpen(Tile? tile) => tile is { IsOpened: true };

    /// <summary>Which neighbours are open.</summary>
    public void DrawQuadrant(bool openL, bool openR, bool openU, bool openD, bool openLD, bool openLU, bool openRU, bool openRD)
    {
        const int left = 180, right = 0, up = -90, down = 90;
        Ld.Draw(openL, left, openD, down, openLD);
        Lu.Draw(openL, left, openU, up, openLU);
        Ru.Draw(openR, right, openU, up, openRU);
        Rd.Draw(openR, right, openD, down, openRD);
        tile?.Show(Quadrants);
    }

    public void Reset()
    {
        ShowsBlock = true;
        if (tile != null) tile.Node.Active = true;
        SetQuad(false);
        foreach (var quadrant in Quadrants) quadrant.SetActive(false);
        SetTheme(PlayerInfo.HighestOpenedLevelIndex);
        SetBottomMesh(false);
    }

    public void SetTheme(int levelIndex)
    {
        var theme = ThemeOf(levelIndex);
        foreach (var quadrant in Quadrants) quadrant.SetTheme(theme);
    }

    /// <summary>The editor stays the same, and must open also where the player's level is damaged.</summary>
    Theme ThemeOf(int levelIndex) => DrawMode == DrawMode.Game ? ThemeHelper.GetTheme(levelIndex) : ThemeHelper.Themes[ThemeType.Normal];

    public void SetBottomMesh(bool isCircuitline)
    {
        var theme = ThemeOf(PlayerInfo.HighestOpenedLevelIndex);
        Ld.SetBottomMesh(theme, isCircuitline);
        Rd.SetBottomMesh(theme, isCircuitline);
        tile?.Show(Quadrants);
    }

    TileQuadrantView[] Quadrants => [Ld, Lu, Ru, Rd];
}
