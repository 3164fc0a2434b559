namespace Fennoway.Tests.Game;

public class GaugeTests
{
    sealed class Event(int progress) : IEventGainHandler
    {
        public bool IsComplete;
        public bool CanAnimation() => true;
        public int GetCurrentProgressInGame() => 1;
        public int GetCurrentProgress() => progress;
        public int GetMaxProgress() => 10;
        public Task GainAnimation() => Task.CompletedTask;
        public void OnComplete() => IsComplete = true;
    }

    static GaugeWithText Gauge(TestApp app, GaugeWithText.Type type = GaugeWithText.Type.WithSlash)
    {
        var bar = Kit.Progress(300);
        app.Root.Holds(bar);
        return bar.Node.Add<GaugeWithText>(gauge => (gauge.slider, gauge.gaugeText, gauge.type) = (bar, bar.Label, type));
    }

    [Theory]
    [InlineData(GaugeWithText.Type.WithSlash, "4/10", "5/10")]
    [InlineData(GaugeWithText.Type.OnlyValue, "4", "5")]
    public void It_fills_from_what_it_shows_to_the_new_value(GaugeWithText.Type type, string before, string after)
    {
        using var app = new TestApp();
        var gauge = Gauge(app, type);
        Assert.Null(gauge.UpdateGauge(4, 10, instant: true, 0, 0));
        Assert.Equal((0.4f, before), (gauge.slider.Share, gauge.slider.Text));

        var filling = gauge.UpdateGauge(5, 10, instant: false, 0.5f, 0)!;
        app.Step();
        Assert.InRange(gauge.slider.Share, 0.4f, 0.42f);
        app.Await(filling.Task);
        Assert.Equal((0.5f, after), (gauge.slider.Share, gauge.slider.Text));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(7, 0.6f)]
    public void An_event_icon_starts_one_step_back_and_ends_at_the_progress(int progress, float start)
    {
        using var app = new TestApp();
        var won = new Event(progress);
        var gauge = Gauge(app);
        var icon = Kit.Art("trophy");
        var badge = Kit.Count("");
        app.Root.Holds(icon, badge);
        var gain = icon.Node.Add<EventGainHandler>(own => (own.icon, own.gauge, own.gain, own.gainCountText) = (icon, gauge, badge, badge.Label));
        gain.AddHandler(won);

        var animation = gain.GainWithAnimation();
        Assert.Equal((start, "+1"), (gauge.slider.Share, badge.Text));
        app.Await(animation);
        Assert.Equal((progress / 10f, true, false), (gauge.slider.Share, won.IsComplete, badge.Node.Active));
    }
}
