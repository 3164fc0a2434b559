using System.Numerics;
using KestromModule.TabSwiper;

namespace Pages.Tab;

/// <summary>Shows its tab. The chosen one stands higher, with a larger picture.</summary>
public sealed class MainPageTabButton : TabButton, IPointerDown
{
    static readonly int Play = Animator.Id("play");

    string tabType = "";
    Image tabBackground = null!;
    Label tabName = null!, quietName = null!;
    Picture? activeImage, inactiveImage;
    Node center = null!;
    Animator animator = null!;

    public bool IsFocused { get; private set; }
    public override TabSwiperType TabSwiperType => MainPageTabSwiperType.MainPage;
    public override TabType TabType => MainPageTabType.ToMainTabType(tabType)!;
    public override bool WillInteractWhenFocus => false;

    /// <summary>236 by 190; its upper edge is that of the chosen one.</summary>
    public static Node Build(MainPageTabType tab, string picture)
    {
        var root = Kit.Box(236, 190);
        root.Name = tab.ToString();
        var thing = Kit.Art(picture, 1.18f, Shade.Near);
        var isMoving = thing.Node.Add<Animator>().Has("idle").Has("play", () => new Sequence(thing)
            .Append(thing.Node.ScaleTo(1.12f, 0.1f)).Append(thing.Node.ScaleTo(0.96f, 0.1f)).Append(thing.Node.ScaleTo(1, 0.1f)), then: "idle");
        var hollow = Kit.Field(208, 108, Color.Of("#3A479FB0"), 26);
        hollow.Node.Active = false;
        root.Add<MainPageTabButton>(button =>
        {
            root.Add<Button>().StateChanged += state => hollow.Node.Active = state == ControlState.Pressed && !button.IsFocused;
            (button.tabType, button.animator) = (tab.ToString(), isMoving);
            (button.activeImage, button.inactiveImage) = (Picture.Art("plate", Tone.Light.Values(236, 190, 34, 8)), Picture.Painted(236, 190, _ => { }));
            button.tabBackground = root.Add<Image>();
            button.center = Kit.Box(0, 0, thing);
            button.tabName = Kit.Bright(tab.ToString(), 32, room: 186).At(0, -29);
            button.quietName = Kit.Bold(tab.ToString(), 25, Color.Of("#D5DDFF")).At(0, -31);
            root.Holds(hollow, Kit.Box(0, 0, button.center).At(0, 21), button.tabName, button.quietName);
        });
        return root;
    }

    public override void Initialize(int ownIndex, TabSwiper swiper)
    {
        base.Initialize(ownIndex, swiper);
        IsFocused = TabType == MainPageTabType.Home;
        PlayAnimation();
    }

    public override void ToggleTabButton(int activeButtonIndex, bool playAnim)
    {
        IsFocused = TabType == activeButtonIndex;
        tabBackground.Picture = IsFocused ? activeImage : inactiveImage;
        PlayAnimation();
        if (playAnim && IsFocused) animator.Play(Play);
    }

    public override void OnClickTab()
    {
        ButtonFeedback.Play();
        base.OnClickTab();
    }

    public void WhenPointerDown(Pointer pointer)
    {
        if (!IsFocused) center.ScaleTo(0.94f, 0.05f).Named(this);
    }

    void PlayAnimation()
    {
        Tween.Complete(this);
        tabName.Node.Active = IsFocused;
        quietName.Node.Active = !IsFocused;
        center.LocalScale = new Vector3(IsFocused ? 1.2f : 1);
        center.Anchored = new Vector2(0, IsFocused ? 18 : 0);
    }
}
