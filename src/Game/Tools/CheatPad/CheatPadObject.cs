using System.Numerics;
using KestromModule.PexoPool;

namespace KestromModule.CheatPad;

/// <summary>The developer's panel. It leaves hearts and coins in sight, so that one sees what a cheat does.</summary>
public sealed class CheatPadObject : Component, IEscapeListener
{
    public sealed record CheatViewInfo(string? removeKey, Node view, CheatPadTabView tab);

    /// <summary>Also above the lock of the screen and the windows in which the player agrees: they are to be tested, too.</summary>
    const int AbovePopups = 31100;
    const float Above = 128, Below = 16, Border = 20, Bar = 64;

    Node canvas = null!, panel = null!, viewParent = null!;
    ToggleGroup toggleGroup = null!;
    FitsScreen canvasScaler = null!;
    readonly List<CheatViewInfo> cheatViewInfos = [];
    /// <summary>Of tabs that were taken away.</summary>
    readonly Dictionary<string, int> places = [];
    bool isInitialized;

    public ICheatPadInitializer? Initializer { get; set; }
    /// <summary>In the order of the tabs.</summary>
    public IReadOnlyList<CheatViewInfo> CheatViewInfos => cheatViewInfos;
    public bool IsActive => canvas.IsLive;

    public static Node Build()
    {
        var root = new Node(nameof(CheatPadObject)).Fill();
        root.Add<Canvas>(own => own.Order = AbovePopups);
        var pad = root.Add<CheatPadObject>();
        root.Add<MultiTouchGestureDetector>().onGestureAccepted += pad.OnGestureAccepted;
        root.Add<RightClickGestureDetector>().onGestureAccepted += pad.OnGestureAccepted;
        pad.canvas = new Node("Canvas", root) { Active = false }.Fill();
        // Nothing of the game is pressed by mistake.
        Kit.Cover(pad.canvas, "Shield", Color.Clear);
        pad.canvas.Holds(pad.canvasScaler = Kit.Box(0, 0, pad.Panel()).At(0, -Above, Side.Top).Add<FitsScreen>());
        return root;
    }

    Node Panel()
    {
        var tabs = new Node("Tabs") { Pivot = Side.Left }.At(0, 0, Side.Left);
        tabs.Add<HorizontalLayout>(layout => (layout.Spacing, layout.Align) = (4, Side.Left));
        tabs.Add<Fitter>();
        toggleGroup = tabs.Add<ToggleGroup>();
        var bar = Kit.Box(Pad.Width - Bar - Pad.Gap, Bar, tabs).At(Border + (Pad.Width - Bar - Pad.Gap) / 2, -Border - Bar / 2, Side.UpperLeft);
        bar.Add<Image>(ground => ground.Color = Color.Clear);
        bar.Add<Mask>();
        bar.Add<ScrollView>(scroll => (scroll.Content, scroll.IsVertical) = (tabs, false));

        viewParent = new Node("Views").Fill();
        (viewParent.Extent, viewParent.Anchored) = (new Vector2(-2 * Border, -Bar - 3 * Border), new Vector2(0, -(Bar + Border) / 2));
        panel = Pad.Field(0, 0, Pad.Ground).Named("Panel");
        panel.Pivot = Side.Top;
        return panel.Holds(bar, Kit.Tool("close", OnClickClose, size: Bar).At(-Border - Bar / 2, -Border - Bar / 2, Side.UpperRight), viewParent);
    }

    /// <summary>As high as the open view needs, so that one sees as much of the game as possible.</summary>
    protected override void LateInFrame()
    {
        if (!canvas.Active) return;
        var view = viewParent.Children.FirstOrDefault(child => child.Active);
        var height = Bar + 3 * Border + (view == null ? 0 : Layout.Wanted(view).Y);
        var room = (Screen.Size.Y - Above - Below) / panel.WorldScale.Y;
        var size = new Vector2(Pad.Width + 2 * Border, MathF.Min(height, room));
        if (panel.Extent != size) panel.Extent = size;
    }

    public void OnGestureAccepted()
    {
        if (!Profile.IsEnableCheat || canvas.Active) return;
        if (!isInitialized) Initialize();
        canvas.Active = true;
        EscapeButtonHandler.Instance.PushListener(this);
    }

    public void OnClickClose()
    {
        if (!canvas.Active) return;
        EscapeButtonHandler.Instance.Remove(this);
        canvas.Active = false;
    }

    public void OnEscape() => OnClickClose();

    /// <summary>On the first opening. Pages may have brought tabs before: those come first.</summary>
    public void Initialize()
    {
        Initializer ??= new DefaultCheatPadInitializer();
        foreach (var creator in Initializer.CheatPadViewCreators) AddCheatPadView(creator, isOn: false);
        canvasScaler.Width = Initializer.ReferenceScale.X;
        isInitialized = true;
        ShowFirstTab();
    }

    /// <summary>Its view is stretched over the room below the tabs. A tab that comes again stands where it was.</summary>
    public Node AddCheatPadView(ICheatPadViewCreator creator, string? removeKey = null, bool isOn = true)
    {
        var tab = Pool.GetItem<CheatPadTabView>(toggleGroup)!;
        var view = Pool.GetItem(creator.GetPrefabName(), viewParent)!.Fill();
        view.LocalScale = Vector3.One;
        view.Active = false;
        tab.Init(creator.GetTabTitle(), view, toggleGroup, isOn);
        var place = Math.Min(places.GetValueOrDefault(removeKey ?? "", int.MaxValue), cheatViewInfos.Count);
        cheatViewInfos.Insert(place, new CheatViewInfo(removeKey, view, tab));
        tab.Node.Index = place;
        return view;
    }

    public void RemoveCheatPadView(string? removeKey)
    {
        foreach (var info in cheatViewInfos.FindAll(info => info.removeKey == removeKey)) RemoveCheatPadView(info);
    }

    public void RemoveCheatPadView(CheatViewInfo info)
    {
        if (info.removeKey != null) places[info.removeKey] = cheatViewInfos.IndexOf(info);
        info.tab.Leave();
        Pool.Abandon(info.tab);
        Pool.Abandon(info.view);
        cheatViewInfos.Remove(info);
        if (isInitialized && toggleGroup.Selected == null) ShowFirstTab();
    }

    void ShowFirstTab()
    {
        if (cheatViewInfos.Count > 0) cheatViewInfos[0].tab.IsOn = true;
    }
}
