using System.Numerics;
using KestromModule.TabSwiper;

namespace Fennoway.Tests.Game;

public class TabSwiperTests
{
    static readonly TabSwiperType Pages = new(1, "Pages");

    sealed class Swiper : TabSwiper { public override TabSwiperType TabSwiperType => Pages; }

    sealed class Page : Tab
    {
        public int Number;
        public override TabType TabType => new(Number, $"Page {Number}");
        public bool IsDrawn => Node.Get<Canvas>()!.Enabled;
        public bool TakesTouches => Node.Get<Group>()!.Catches;
    }

    sealed class PageButton : TabButton
    {
        public int Number;
        public override TabSwiperType TabSwiperType => Pages;
        public override TabType TabType => new(Number, "");
        public override bool WillInteractWhenFocus => false;
        public bool CanBePressed => button.IsInteractable;
    }

    readonly record struct Set(Swiper Swiper, Page[] Tabs, PageButton[] Buttons)
    {
        /// <summary>D drawn, T touchable as well.</summary>
        public string Look => string.Concat(Tabs.Select(tab => tab.TakesTouches ? 'T' : tab.IsDrawn ? 'D' : '-'));
    }

    static Set Build(TestHost test, int tabs = 4)
    {
        var strip = new Node("Strip");
        var bar = new Node("Buttons") { Anchored = new Vector2(-360, -450) };
        var root = new Node("Swiper", test.Root) { Size = new Vector2(720, 1000) }.Holds(strip, bar);
        root.Add<Image>();
        var pages = Enumerable.Range(0, tabs).Select(i => new Node($"{i}", strip).Add<Page>(page => page.Number = i)).ToArray();
        var buttons = Enumerable.Range(0, tabs).Select(i =>
        {
            var node = new Node($"Button {i}") { Size = new Vector2(100), Pivot = Vector2.Zero };
            node.Add<Image>();
            node.Add<Button>();
            var button = node.Add<PageButton>(b => b.Number = i);
            node.SetParent(bar, keepPlace: false);
            return button;
        }).ToArray();
        var swiper = root.Add<Swiper>(s => (s.tabParent, s.tabButtonParent) = (strip, bar));
        swiper.Initialize(new TabType(0, ""));
        return new Set(swiper, pages, buttons);
    }

    [Fact]
    public void Only_the_shown_tab_costs_anything()
    {
        using var test = new TestHost();
        var set = Build(test);
        Assert.Equal("T---", set.Look);

        test.Tap(set.Buttons[2]);
        Assert.Equal("TDD-", set.Look); // what is passed over is seen
        Assert.Equal([true, true, false, true], set.Buttons.Select(b => b.CanBePressed));
        test.Steps(20);
        Assert.Equal("--T-", set.Look);
        Assert.Equal(-1440, set.Swiper.TabParent.Anchored.X);
        Assert.Same(set.Swiper, TabSwiper.GetTabSwiper(Pages));

        var first = set.Swiper.GoToTab(0, playAnim: true);
        test.Step();
        var second = set.Swiper.GoToTab(3, playAnim: true);
        Assert.False(test.Await(first));
        Assert.True(test.Await(second));
        Assert.Equal("---T", set.Look);
        Assert.True(test.Await(set.Swiper.GoToTab(new TabType(9, "Nine"), playAnim: true)));
        Assert.EndsWith("Tab of type Nine does not exist", test.Failures.Single());
    }

    [Fact]
    public void A_tab_that_is_called_twice_takes_touches()
    {
        using var test = new TestHost();
        var set = Build(test);
        for (var call = 0; call < 2; call++)
        {
            set.Swiper.GoToTab(3, playAnim: true).Forget();
            test.Step();
        }
        test.Steps(20);
        Assert.Equal("---T", set.Look);
    }

    [Fact]
    public void A_jump_ends_the_move_under_way()
    {
        using var test = new TestHost();
        var set = Build(test);
        _ = set.Swiper.GoToTab(3, playAnim: true);
        test.Steps(3);
        test.Await(set.Swiper.GoToTab(1, playAnim: false));
        test.Steps(20);
        Assert.Equal((-720, "-T--"), (set.Swiper.TabParent.Anchored.X, set.Look));
    }

    [Theory]
    [InlineData(-0.15f, 1, "too short")]
    [InlineData(-0.25f, 2, "one on")]
    [InlineData(0.95f, 0, "one back")]
    [InlineData(-1.4f, 2, "the nearest is one away")]
    [InlineData(-1.55f, 3, "the nearest is two away")]
    [InlineData(1.6f, 0, "held at the first")]
    public void A_swipe_goes_to_the_nearest(float tabs, int to, string because)
    {
        using var test = new TestHost();
        var set = Build(test);
        test.Await(set.Swiper.GoToTab(1, playAnim: false));
        // Far ones begin and end beyond the middle.
        var from = new Vector2(-tabs * 360, 300);
        test.Press(new Vector2(Math.Clamp(from.X, -350, 350), 300));
        var start = Math.Clamp(from.X, -350, 350);
        test.Move(new Vector2(start + tabs * 720, 300));
        test.Release(new Vector2(start + tabs * 720, 300));
        test.Steps(20);
        Assert.True(to == set.Swiper.CurrentTabInfo!.index, because);
    }

    [Theory]
    [InlineData(200, 100, true)]
    [InlineData(200, 190, false)]
    public void A_drag_in_a_tabs_own_list_moves_the_tabs_when_it_is_clearly_sideways(float x, float y, bool swipes)
    {
        using var test = new TestHost();
        var set = Build(test);
        var content = new Node("Content") { Size = new Vector2(700, 5000) };
        var list = new Node("List", set.Tabs[0].Node) { Size = new Vector2(700, 900) }.Holds(content);
        list.Add<Image>();
        list.Add<ScrollView>(view => (view.Content, view.IsHorizontal) = (content, false));
        list.Add<SwipeConflictHandler>();
        test.Press(Vector2.Zero);
        test.Move(new Vector2(-x, y) / 2);
        test.Move(new Vector2(-x, y));
        Assert.Equal(swipes ? -x : 0, set.Swiper.TabParent.Anchored.X, 1f); // the strip follows the finger
        test.Release(new Vector2(-x, y));
        test.Steps(20);
        Assert.Equal(swipes ? 1 : 0, set.Swiper.CurrentTabInfo!.index);
        Assert.Equal(swipes, content.Anchored.Y == 0);
        Assert.True(list.Get<ScrollView>()!.Enabled);
    }
}
