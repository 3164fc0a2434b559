using Record;

namespace Tessaro;

/// <summary>The board of a phase on the screen, with the row of slots below it. It sends taps to the rules and plays what they answer.</summary>
public partial class View : Component, IControllerEvent
{
    public static readonly int Play = Animator.Id("Play"), Idle = Animator.Id("Idle");

    Node tileViewRoot = null!, memoryPlace = null!, memoryViewRoot = null!, tempMemoryViewRoot = null!;
    MemoryView extraMemory = null!;
    TileViewScaler viewScaler = null!;
    Ground ground = null!;
    BackgroundTileGroup[] topBackground = [], rightBackground = [], leftBackground = [];
    ShuffleAbilityView shuffleAbilityView = null!;
    MagnetAbilityView magnetAbilityView = null!;
    TileView[]? tileViews;
    MemoryView[]? memoryViews, tempMemoryViews;
    Dictionary<AbilityIndex, IAbilityView>? abilityViews;

    public TileView[] TileViews => tileViews ??= [.. tileViewRoot.AllBelow<TileView>(withInactive: true)];
    /// <summary>The slots from the left to the right, the extra one last.</summary>
    public MemoryView[] MemoryViews
    {
        get => memoryViews ??= [.. memoryViewRoot.AllBelow<MemoryView>(withInactive: true)];
        set => memoryViews = value;
    }
    public MemoryView[] TempMemoryViews
    {
        get => tempMemoryViews ??= [.. tempMemoryViewRoot.AllBelow<MemoryView>(withInactive: true)];
        set => tempMemoryViews = value;
    }
    public Node MemoryBar => memoryViewRoot;
    public Controller? Controller { get; private set; }
    public IReadOnlyDictionary<AbilityIndex, IAbilityView> AbilityViews => abilityViews ??= new()
    {
        [AbilityIndex.ShuffleAbility] = shuffleAbilityView,
        [AbilityIndex.MagneticAbility] = magnetAbilityView,
    };

    /// <summary>What moves in this game. A new game counts anew, whatever of the last one is still on its way.</summary>
    public Ongoing Animations { get; private set; } = new();
    public Ongoing Sortings { get; } = new();
    public int AnimationCount => Animations.Count;
    public int SortingCount => Sortings.Count;
    public bool IsAnimation => AnimationCount > 0;
    public bool IsSorting => SortingCount > 0;

    public TileView GetTileView(int x, int y) => TileViews[x + Constants.Width * y];
    public TileView? GetTileView(Tile tile) => Array.Find(TileViews, view => view.Tile == tile);

    public virtual void OnStartGame(Controller controller)
    {
        Controller = controller;
        Animations = new Ongoing();
        ClearPieces();
        var tiles = controller.Tiles;
        for (var i = 0; i < TileViews.Length; i++) TileViews[i].Initialize(this, tiles[i], DrawMode.Game);
        viewScaler.SetPlayViewPosition(tiles);
        DrawSurroundings(controller);
        OnRemoveExtraSlot();
        foreach (var view in TileViews.SelectMany(tileView => tileView.EntityViews.Values).ToArray()) view.OnCreate(this, DrawMode.Game).Forget();
        for (var i = 0; i < MemoryViews.Length; i++) MemoryViews[i].Initialize(this, i);
        for (var i = 0; i < TempMemoryViews.Length; i++) TempMemoryViews[i].Initialize(this, i);
        ShowTempRow();
    }

    /// <summary>Also those that are on their way between the board and the row and belong to neither.</summary>
    void ClearPieces()
    {
        foreach (var piece in Node.AllBelow<EntityView>(withInactive: true)) piece.Node.DestroyNow();
    }

    public bool HasGround => ground.IsReady;

    public void PaintGroundAhead(Theme theme) => ground.PaintAhead(theme);

    /// <summary>The theme follows the highest level that is open, also when an earlier one is played again.</summary>
    void DrawSurroundings(Controller controller)
    {
        var theme = ThemeHelper.GetTheme(PlayerInfo.HighestOpenedLevelIndex);
        (TileView.HasBigDeco, TileView.SpecialDecoCount) = (false, 0);
        DrawEdges(controller.Tiles, theme);
        foreach (var group in topBackground) group.DrawTop(controller, theme);
        foreach (var group in leftBackground) group.DrawLeft(controller);
        foreach (var group in rightBackground) group.DrawRight(controller);
        ground.Draw(this, theme);
    }

    /// <summary>Whether there is road: also beside the board, where a row is open for the trucks that leave there.</summary>
    public bool IsRoad(int x, int y) => y switch
    {
        < 0 => true,
        >= Constants.Height => false,
        _ when x < 0 => leftBackground[0].TileViews[y].Tile.IsOpened,
        _ when x >= Constants.Width => rightBackground[0].TileViews[y].Tile.IsOpened,
        _ => GetTileView(x, y).Tile.IsOpened,
    };

    public void DrawEdges(Tile[] tiles, Theme theme)
    {
        foreach (var tileView in TileViews) tileView.DrawEdges(tiles, theme);
    }

    public virtual void OnClearGame(Mission[] missions) { }
    public virtual void OnFailGame(Mission[] missions) { }
    public virtual void OnReplayGame(Mission[] missions) { }

    /// <summary>Who asks for it puts it somewhere.</summary>
    public virtual EntityView CreateEntityView(Entity entity)
    {
        var node = Resources.Build(entity.Index.ToString()) ?? throw new InvalidOperationException($"There is no picture of a {entity.Index}");
        var view = node.Get<EntityView>()!;
        view.Initialize(null, entity);
        return view;
    }

    /// <summary>A tap on a piece. Nothing is held back while others still drive: the rules decide.</summary>
    public void OnClickEntity(Entity entity)
    {
        if (Controller == null) return;
        if (Controller.GetTile(entity) is { } tile) Controller.Input(tile.Index);
        else if (Controller.GetEntityOnTempMemory(entity) is { } returned) Controller.InputTempMemory(returned);
    }
}
