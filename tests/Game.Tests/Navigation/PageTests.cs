using KestromModule.Core;
using KestromModule.Ombrel;
using KestromModule.SceneBase;

namespace Fennoway.Tests.Game;

public sealed class PageTests
{
    sealed class Calls { public List<string> List = []; }

    sealed class PlainPage : PageHandler
    {
        public override void OnWillEnter(object? param) => Tell("will enter");
        public override void OnDidEnter(object? param) => Tell("did enter " + param);
        public override void OnWillLeave() => Tell("will leave");
        public override void OnDidLeave() => Tell("did leave");
        public override void OnEscape() => Tell("back");
        void Tell(string what) => Run.Get<Calls>().List.Add($"{Node.Name} {what}".TrimEnd());
    }

    sealed class Slide : IPageTransition
    {
        public async Task TransitionIn(IPageHandler page) { Run.Get<Calls>().List.Add("in " + page.GetName()); await Frame.Delay(300); }
        public async Task TransitionOut(IPageHandler page) { Run.Get<Calls>().List.Add("out " + page.GetName()); await Frame.Delay(300); }
    }

    static List<string> Happened()
    {
        var happened = Run.Get<Calls>().List;
        Run.Get<Calls>().List = [];
        return happened;
    }

    static Node AddPages(TestApp app, params string[] names)
    {
        var parent = new Node("Pages");
        foreach (var name in names) new Node(name, parent).Add<PlainPage>();
        parent.Add<PageParent>();
        parent.SetParent(app.Root);
        return parent;
    }

    static void AssertFree() =>
        Assert.Equal((false, false, 0), (PageManager.IsChanging, ScreenLock.IsLock, EscapeButtonHandler.Instance.LockCount));

    [Fact]
    public void A_change_leaves_one_page_before_it_enters_the_next()
    {
        using var app = new TestApp();
        var parent = AddPages(app, "Home", "Play");
        Assert.Equal(2, PageManager.GetPageCount());
        GameSceneEvent.OnWillEnter += () => Run.Get<Calls>().List.Add("told");

        PageManager.Change("Home");
        PageManager.Change("Play", 3);
        Assert.Equal(["Home will enter", "told", "Home did enter", "Home will leave", "Home did leave", "Play will enter", "told", "Play did enter 3"], Happened());
        Assert.Equal((false, true), (parent.Find("Home")!.Active, parent.Find("Play")!.Active));

        app.Key("Escape");
        Assert.Equal(["Play back"], Happened());
        AssertFree();

        parent.DestroyNow();
        Assert.Equal(0, PageManager.GetPageCount());
    }

    [Fact]
    public void A_transition_leads_over_and_meanwhile_nothing_else_counts()
    {
        using var app = new TestApp();
        AddPages(app, "Home", "Play");
        PageManager.Transition = new Slide();
        PageManager.ChangeImmediate("Home");
        Happened();

        PageManager.Change("Play");
        Assert.True(ScreenLock.IsLock);
        PageManager.Change("Home");
        app.Key("Escape");
        app.Until(() => !PageManager.IsChanging);
        Assert.Equal(["Home will leave", "out Home", "Home did leave", "Play will enter", "in Play", "Play did enter"], Happened());
        AssertFree();
    }

    [Fact]
    public void An_unknown_page_is_refused_before_anything_is_left()
    {
        using var app = new TestApp();
        AddPages(app, "Home");
        PageManager.Change("Home");
        Happened();

        PageManager.Change("Nowhere");
        Assert.Empty(Happened());
        Assert.Equal("Home", PageManager.CurrentPage?.GetName());
        Assert.Contains("Nowhere", Assert.Single(app.Failures));
        AssertFree();
    }

    [Theory]
    [InlineData(true, "PlayPage")]
    [InlineData(false, "MainPage")]
    public void A_new_player_begins_with_the_first_level(bool isFirstRun, string first)
    {
        using var app = new TestApp();
        foreach (var name in new[] { "MainPage", "PlayPage" })
            Resources.Register(name, () => { var node = new Node(); node.Add<PlainPage>(); return node; });
        app.Await(Platform.InitAsync());
        PlatformContext.Instance!.isFirstRun = isFirstRun;

        Scene.Load(Scenes.Play);
        app.Step();
        Assert.Equal(first, PageManager.CurrentPage?.GetName());
        Assert.Empty(app.Failures);
    }
}
