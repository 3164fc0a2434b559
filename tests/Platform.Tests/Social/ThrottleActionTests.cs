using KestromPlatform.Corvin;

namespace Fennoway.Tests.Platform;

public sealed class ThrottleActionTests : IDisposable
{
    const double Step = 0.01;

    readonly TestHost app = new();
    readonly ThrottleAction<int> action = new(0.1f);
    readonly List<int> heard = [];

    public ThrottleActionTests() => action.AddListener(heard.Add);

    public void Dispose() => app.Dispose();

    /// <summary>How long it takes in real time from now on.</summary>
    double TimeToHear()
    {
        var (before, start) = (heard.Count, Clock.RealSeconds);
        while (heard.Count == before) app.Step(Step);
        return Clock.RealSeconds - start;
    }

    [Fact]
    public void One_change_is_told_after_the_delay_also_while_the_game_stands_still()
    {
        Frame.Speed = 0;
        action.ThrottleInvoke(1);
        Assert.InRange(TimeToHear(), 0.1 - 1e-6, 0.1 + Step + 1e-6);
        Assert.Equal([1], heard);

        action.ThrottleInvoke(2);
        Assert.InRange(TimeToHear(), 0.1 - 1e-6, 0.1 + Step + 1e-6);
        Assert.Equal([1, 2], heard);
    }

    [Fact]
    public void A_burst_is_told_once_and_sooner_with_its_last_value()
    {
        for (var i = 1; i <= 10; i++) action.ThrottleInvoke(i);
        Assert.InRange(TimeToHear(), 0, 0.05);
        app.Steps(60);
        Assert.Equal([10], heard);
    }

    [Fact]
    public void What_is_told_at_once_does_not_end_the_countdown_and_its_value_counts_there()
    {
        action.ThrottleInvoke(1);
        action.InvokeImmediately(2);
        Assert.Equal([2], heard);
        app.Steps(60);
        Assert.Equal([2, 2], heard);
    }

    [Fact]
    public void A_change_made_by_a_listener_is_told_by_nobody()
    {
        action.AddListener(value => action.ThrottleInvoke(value + 1));
        action.ThrottleInvoke(1);
        app.Steps(60);
        Assert.Equal([1], heard);
    }
}
