using KestromModule.HotKeyView;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

public class HotKeyTests
{
    sealed class Page(List<string> done)
    {
        [HotKey("alone", KeyCode.A)]
        public void Alone() => done.Add("alone");

        [HotKey(KeyCode.A, "together", KeyCode.LeftShift)]
        public void Together() => done.Add("together");
    }

    [Fact]
    public void The_longest_combination_wins_and_leaves_with_its_page()
    {
        using var app = new TestApp();
        HotKeyHelper.Initialize();
        List<string> done = [];
        var page = new Page(done);
        HotKeyHelper.AddKeyBindings(page);
        app.Key("A");
        app.Key("A", "Shift");
        Assert.Equal(["alone", "together"], done);

        app.Key("]", "Alt");
        Assert.Equal(10, Frame.Speed);
        app.Key("[", "Alt");
        app.Key("[", "Alt");
        Assert.Equal(0.1f, Frame.Speed);

        HotKeyHelper.RemoveKeyBindings(page);
        app.Key("A");
        Assert.Equal(2, done.Count);
        HotKeyHelper.DisableHotKey();
        app.Key("]", "Alt");
        Assert.Equal(0.1f, Frame.Speed);
    }

    [Fact]
    public void Test_builds_show_the_whole_kit_also_from_a_popup()
    {
        using var app = new PopupTable();
        new Node("Pages", app.Root).Fill().Add<PageParent>();
        app.Key("F2");
        Assert.Null(PageManager.CurrentPage);

        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        _ = app.Open(nameof(Popups.QuitPopup));
        app.Key("F2");
        app.Until(() => PageManager.CurrentPage is KitPage && !PageManager.IsChanging);
        Assert.Null(PopupManager.CurrentPopup);
        Assert.Empty(app.Failures);
    }
}
