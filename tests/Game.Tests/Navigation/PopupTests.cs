using KestromModule.Core;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

public sealed class PopupTests
{
    /// <summary>Whatever a test does, nothing may stay locked at its end.</summary>
    sealed class PopupApp : TestApp
    {
        public PopupApp() => PlainPopup.Register("A", "B", "C", "Gain", "Slow", "Clumsy");

        public override void Dispose()
        {
            try { AssertFree(); }
            finally { base.Dispose(); }
        }
    }

    static string Open => string.Join(" ", PopupManager.GetOpenedPopups.Select(popup => popup.GetName()));

    static void AssertFree()
    {
        Assert.False(PopupManager.IsChanging);
        Assert.False(ScreenMultiLock.IsLock);
        Assert.Equal(0, EscapeButtonHandler.Instance.LockCount);
        Assert.Equal(PopupManager.GetPopupStackCount(), EscapeButtonHandler.Instance.Count());
    }

    [Fact]
    public void A_popup_answers_what_it_was_closed_with_and_tells_its_life_in_order()
    {
        using var app = new PopupApp();
        var answer = PopupManager.ShowAsync("A", 7);
        PopupManager.Close(true);

        Assert.True(answer.IsCompleted);
        Assert.Equal(true, app.Await(answer));
        Assert.Equal(["A will enter 7 (1)", "A did enter (1)", "A will leave (0)", "A did leave (0)"], PlainPopup.Calls);
    }

    [Theory]
    [InlineData("A", "B C")]
    [InlineData("B", "A C")]
    [InlineData("C", "A B")]
    public void Any_of_the_open_popups_can_close_and_the_back_key_still_reaches_the_top(string closed, string left)
    {
        using var app = new PopupApp();
        foreach (var name in new[] { "A", "B", "C" }) PopupManager.Show(name);
        PopupManager.CloseByName(closed);
        Assert.Equal(left, Open);
        AssertFree();

        app.Key("Escape");
        Assert.Equal(left[..1], Open);
        app.Key("Escape");
        Assert.Equal("", Open);
    }

    [Fact]
    public void Queued_popups_come_one_after_another_behind_the_one_that_was_on_top()
    {
        using var app = new PopupApp();
        PopupManager.Show("A");
        var b = PopupManager.QueueAsync("B");
        var c = PopupManager.QueueAsync("C");
        PopupManager.Show("Slow");
        app.Until(() => !PopupManager.IsChanging);
        PopupManager.Close();
        app.Until(() => !PopupManager.IsChanging);
        Assert.Equal("A", Open);

        PopupManager.Close();
        Assert.Equal("B", Open);
        PopupManager.Close("b");
        Assert.Equal("C", Open);
        PopupManager.Close("c");
        Assert.Equal(("b", "c"), (app.Await(b), app.Await(c)));
    }

    [Fact]
    public void While_one_comes_another_request_is_dropped_and_answered_with_none()
    {
        using var app = new PopupApp();
        PopupManager.Show("Slow");
        Assert.True(PopupManager.IsChanging);
        Assert.Equal("Slow", Open);

        Assert.Null(app.Await(PopupManager.ShowAsync("A")));
        PopupManager.Close();
        app.Key("Escape");
        Assert.Equal("Slow", Open);

        app.Until(() => !PopupManager.IsChanging);
        Assert.Null(app.Await(PopupManager.ShowAsync("Slow")));
        PopupManager.CloseImmediate();
    }

    [Fact]
    public void Whoever_waits_for_a_popup_that_never_comes_is_answered_with_none()
    {
        using var app = new PopupApp();
        PopupManager.Show("A");
        var queued = new[] { PopupManager.QueueAsync("B"), PopupManager.QueueAsync("C") };
        PopupManager.CloseImmediate("now");
        Assert.All(queued, waiting => Assert.Null(app.Await(waiting)));
        Assert.Equal("", Open);

        Assert.Null(app.Await(PopupManager.ShowAsync("Nobody")));
        Assert.Null(app.Await(PopupManager.QueueAsync("Nobody")));
        Assert.Equal(2, app.Failures.Count(line => line.EndsWith("LoadOrCreatePopup: PopupHandler == null")));
    }

    [Fact]
    public void Clear_answers_all_and_gives_the_back_key_back()
    {
        using var app = new PopupApp();
        var waiting = new[] { PopupManager.ShowAsync("A"), PopupManager.ShowAsync("B"), PopupManager.QueueAsync("C") };
        var answers = 0;
        PopupManager.Queue("A", null, _ => { answers++; PopupManager.CloseAll("late"); });
        PopupManager.Clear();
        Assert.All(waiting, answer => Assert.Null(app.Await(answer)));
        Assert.Equal(("", 1), (Open, answers));
        Assert.Empty(Scene.All<PlainPopup>());
    }

    [Fact]
    public void The_answer_may_open_the_same_popup_again_which_is_a_fresh_one()
    {
        using var app = new PopupApp();
        IPopupHandler? first = null;
        PopupManager.Show("A", _ => PopupManager.Show("A"));
        first = PopupManager.CurrentPopup;
        PopupManager.Close();
        app.Step();

        Assert.Equal("A", Open);
        Assert.NotSame(first, PopupManager.CurrentPopup);
        Assert.True(((Component)PopupManager.CurrentPopup!).IsRunning);
        PopupManager.Close();
    }

    [Fact]
    public void A_popup_queued_behind_itself_comes_again()
    {
        using var app = new PopupApp();
        PopupManager.Show("A");
        PopupManager.Queue("A");
        PopupManager.Close();
        app.Step();
        Assert.True(PopupManager.CurrentPopup is PlainPopup { IsRunning: true });
        PopupManager.Close();
        Assert.False(PopupManager.Contains("A"));
    }

    [Theory]
    [InlineData("will enter ")]
    [InlineData("did enter")]
    [InlineData("will leave")]
    [InlineData("did leave")]
    public void A_popup_that_fails_does_not_lock_the_player_out(string when)
    {
        using var app = new PopupApp();
        PlainPopup.Register("A");
        var answer = app.Await(Failing());
        Assert.Equal("done", answer);
        Assert.Contains(app.Failures, line => line.Contains("broken"));

        async Task<object?> Failing()
        {
            await PopupManager.MemoryPolicy.LoadPopup("A");
            var popup = Scene.First<PlainPopup>(withInactive: true)!;
            popup.On = what => { if (what == when) throw new InvalidOperationException("broken"); };
            var closed = PopupManager.ShowAsync("A");
            AssertFree();
            PopupManager.Close("done");
            return await closed;
        }
    }

    [Fact]
    public void An_animation_that_fails_ends_the_change_all_the_same()
    {
        using var app = new PopupApp();
        var answer = PopupManager.ShowAsync("Clumsy");
        app.Until(() => !PopupManager.IsChanging);
        AssertFree();
        PopupManager.Close("done");
        Assert.Equal("done", app.Await(answer));
        Assert.Equal(2, app.Failures.Count());
    }

    [Fact]
    public void Each_popup_lies_above_the_last_and_the_curtain_right_behind_the_top_one()
    {
        using var app = new PopupApp();
        int Order(int popup) => ((BasePopupHandler)PopupManager.GetOpenedPopups.ElementAt(popup)).Canvas!.Order;
        var curtain = PopupCurtainManager.Instance.Node;
        int CurtainOrder() => curtain.Get<Canvas>()!.Order;
        var image = curtain.Below<Image>(withInactive: true)!;

        PopupManager.Show("A");
        PopupManager.Show("B");
        Assert.Equal((-4000, -3000, -3010), (Order(0), Order(1), CurtainOrder()));
        app.Steps(10);
        Assert.Equal(0.8f, image.Color.A, 0.001f);

        PopupManager.Close();
        Assert.Equal(-4010, CurtainOrder());

        PopupManager.Close();
        app.Step(0.02);
        PopupManager.Show("C");
        app.Steps(20);
        Assert.True(image.Node.Active && image.Color.A > 0.79f, "the next popup came at once, so the curtain stays");

        PopupManager.Close();
        app.Until(() => !image.Node.Active, seconds: 1);
    }

    [Fact]
    public void Light_that_fades_out_lets_the_page_through_and_the_next_popup_has_its_curtain_again()
    {
        using var app = new PopupApp();
        var curtain = PopupCurtainManager.Instance.Node.Below<Image>(withInactive: true)!;
        foreach (var name in new[] { "A", "B", "Gain" })
        {
            PopupManager.Show(name);
            app.Until(() => !PopupManager.IsChanging);
        }
        var night = ((Component)PopupManager.CurrentPopup!).Node.Below<Image>()!;
        PopupManager.Close();
        app.Until(() => !curtain.Node.Active, seconds: 0.2);
        Assert.InRange(night.Color.A, 0.4f, 1);
        app.Until(() => !PopupManager.IsChanging);
        Assert.False(curtain.Node.Active);

        PopupManager.Close();
        app.Steps(20);
        Assert.Equal((true, 0.8f), (curtain.Node.Active, curtain.Color.A));
    }

    [Fact]
    public void The_screen_stays_dark_from_one_popup_to_the_next()
    {
        using var app = new PopupApp();
        PopupManager.Show("Slow");
        PopupManager.Queue("A");
        app.Until(() => !PopupManager.IsChanging);
        var curtain = PopupCurtainManager.Instance.Node.Below<Image>()!;
        PopupManager.Close();
        app.Until(() => Open == "A" || curtain.Color.A < 0.79f);
        app.Steps(10);
        Assert.Equal(("A", 0.8f, true), (Open, curtain.Color.A, curtain.Node.Active));
        PopupManager.Close();
    }

    [Fact]
    public void A_tap_beside_the_popup_closes_it_and_it_is_remembered_as_seen()
    {
        using var app = new PopupApp();
        Assert.False(BasePopupHandler.HaveEverSeen(nameof(PlainPopup)));
        var answer = PopupManager.ShowAsync("A");
        app.Step();
        app.Tap(new System.Numerics.Vector2(0, -700));
        Assert.Equal("left", app.Await(answer));
        Assert.True(BasePopupHandler.HaveEverSeen(nameof(PlainPopup)) && BasePopupHandler.DidShowToday(nameof(PlainPopup)));
        app.Step(TimeSpan.FromDays(1).TotalSeconds);
        Assert.False(BasePopupHandler.DidShowToday(nameof(PlainPopup)));
    }

    [Fact]
    public void All_popups_close_from_the_top()
    {
        using var app = new PopupApp();
        PopupManager.Show("A");
        PopupManager.Queue("C");
        PopupManager.Show("B");
        PopupManager.CloseAll();
        Assert.Equal("", Open);
        Assert.Equal(["B", "A", "C"], PlainPopup.Calls.Where(call => call.Contains("did leave")).Select(call => call[..1]));
    }
}
