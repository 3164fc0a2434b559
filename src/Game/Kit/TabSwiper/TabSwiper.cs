using System.Numerics;

namespace KestromModule.TabSwiper;

/// <summary>Pages side by side on a strip that moves to show one of them.</summary>
public abstract partial class TabSwiper : Component, IDragStart, IDrag, IDragEnd
{
    sealed class State { public readonly Dictionary<TabSwiperType, TabSwiper> Swipers = []; }

    protected readonly List<TabInfo> tabInfos = [];
    /// <summary>Prepared for the move under way.</summary>
    readonly HashSet<TabInfo> tempVisibleTabs = [];
    CancellationTokenSource? tokenSource;
    protected TabInfo? currentTabInfo;

    /// <summary>The strip. Its parent's size is that of one tab.</summary>
    public Node tabParent { get; set; } = null!;
    public Node? tabButtonParent { get; set; }
    /// <summary>The share of a tab's width that a swipe must cover to change it.</summary>
    public float percentThreshold { get; set; } = 0.2f;
    /// <summary>Seconds that the strip moves.</summary>
    public float easing { get; set; } = 0.2f;
    /// <summary>Told of the shown tab after every move.</summary>
    public Action<TabInfo>? onDidGoToTab { get; set; }

    public abstract TabSwiperType TabSwiperType { get; }
    public bool IsInit { get; private set; }
    public Vector2 TabSize { get; private set; }
    public int ActiveTabCount => tabInfos.Count;
    public Node TabParent => tabParent;
    public Node? TabButtonParent => tabButtonParent;
    public Tab? CurrentTab => currentTabInfo?.tab;
    public TabInfo? CurrentTabInfo => currentTabInfo;

    public static TabSwiper? GetTabSwiper(TabSwiperType type) => Run.Get<State>().Swipers.GetValueOrDefault(type);

    public void Initialize()
    {
        tempVisibleTabs.Clear();
        currentTabInfo = null;
        if (!IsInit)
        {
            Register();
            InitTabInfos();
            IsInit = true;
        }
        UpdateTabSwiperSize();
        foreach (var info in tabInfos)
        {
            info.tab.Initialize(this);
            info.button?.Initialize(info.index, this);
        }
    }

    public void Initialize(TabType defaultTabType)
    {
        Initialize();
        GoToTab(defaultTabType, playAnim: false).Forget();
    }

    public void Reload()
    {
        IsInit = false;
        tabInfos.Clear();
        Initialize();
    }

    public void UnInitialize()
    {
        currentTabInfo?.tab.OnDidUnload();
        currentTabInfo = null;
        tabInfos.ForEach(info => info.tab.UnInitialize());
    }

    public void Refresh() => tabInfos.ForEach(info => info.tab.Refresh());

    protected override void WhenEnabled() => Screen.Resized += FitScreen;
    protected override void WhenDisabled() => Screen.Resized -= FitScreen;

    /// <summary>One that lives keeps its name.</summary>
    void Register()
    {
        var swipers = Run.Get<State>().Swipers;
        if (!swipers.TryGetValue(TabSwiperType, out var known) || !known.IsAlive) swipers[TabSwiperType] = this;
    }

    void InitTabInfos()
    {
        var buttons = (tabButtonParent?.Children ?? []).Select(child => child.Get<TabButton>()).OfType<TabButton>()
            .ToDictionary(button => button.TabType);
        for (var i = 0; i < tabParent.Children.Count; i++)
            if (tabParent.Children[i] is { Active: true } child && child.Get<Tab>() is { } tab)
                tabInfos.Add(new TabInfo(i, tab, buttons.GetValueOrDefault(tab.TabType)));
    }

    void UpdateTabSwiperSize()
    {
        TabSize = tabParent.Parent!.Size;
        tabParent.Size = TabSize;
        foreach (var info in tabInfos)
        {
            info.position = new Vector2(TabSize.X * info.index, 0);
            var node = info.tab.Node;
            (node.Pivot, node.AnchorMin, node.AnchorMax) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
            (node.Size, node.Anchored) = (TabSize, info.position);
        }
    }

    /// <summary>A window can change its shape while a tab is shown.</summary>
    void FitScreen()
    {
        if (!IsInit) return;
        UpdateTabSwiperSize();
        if (currentTabInfo is not { } current) return;
        PlaceStrip(-current.position.X);
        UpdateButtons(current.index, playAnim: false);
    }

    void UpdateButtons(int activeIndex, bool playAnim)
    {
        foreach (var info in tabInfos) info.button?.ToggleTabButton(activeIndex, playAnim);
    }
}
