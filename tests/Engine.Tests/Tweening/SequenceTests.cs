namespace Fennoway.Tests.Engine;

public sealed class SequenceTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<string> told = [];
    float value;

    public void Dispose()
    {
        Assert.Empty(host.Failures);
        host.Dispose();
    }

    Tween To(float to, float seconds)
    {
        float from = 0;
        return new Tween(seconds, () => { from = value; told.Add($"from {from}"); }, t => value = from + (to - from) * t).With(Ease.Linear);
    }

    /// <summary>0 to 10, a call, then to 30 and a call at the end.</summary>
    Sequence Stairs() => new Sequence()
        .Call(() => told.Add("first"))
        .Append(To(10, 1).OnComplete(() => told.Add("at 10")))
        .Call(() => told.Add("between"))
        .Append(To(30, 1))
        .Call(() => told.Add("last"));

    [Theory]
    [InlineData(0.25)]
    [InlineData(0.3)]
    [InlineData(100)] // one long frame
    public void Each_part_starts_where_the_last_one_ended_however_long_the_frames_are(double frame)
    {
        var stairs = Stairs();
        host.Step(frame);
        while (stairs.IsRunning) host.Step(frame);
        Assert.Equal("first, from 0, at 10, between, from 10, last", string.Join(", ", told));
        Assert.Equal(30, value);
    }

    [Theory]
    [InlineData(false, 30, "first, at 10, between, last, first, at 10, between, last")]
    [InlineData(true, 0, "first, at 10, between, last, last, between, at 10, first")]
    public void Every_round_tells_each_call_once(bool backAndForth, float end, string calls)
    {
        foreach (var frame in new[] { 0.25, 0.7, 100 })
        {
            value = 0;
            told.Clear();
            var stairs = Stairs().Loop(2, backAndForth);
            host.Step(frame);
            while (stairs.IsRunning) host.Step(frame);
            Assert.Equal(calls, string.Join(", ", told.Where(t => !t.StartsWith("from"))));
            Assert.Equal(end, value, 0.001);
        }
    }

    [Fact]
    public void A_sequence_inside_another_one_goes_its_rounds_too()
    {
        var outer = new Sequence().Pause(1).Append(Stairs().Loop(2)).Append(To(0, 1)).Loop(2, backAndForth: true);
        host.Steps(24, 0.25);
        Assert.Equal((0, 8), (value, told.Count(t => !t.StartsWith("from"))));
        host.Steps(24, 0.25);
        Assert.False(outer.IsRunning);
        Assert.Equal((0, 16), (value, told.Count(t => !t.StartsWith("from"))));
    }

    [Fact]
    public void A_part_without_end_goes_on_in_it()
    {
        var endless = new Sequence().Append(To(10, 1)).Append(To(20, 1).Loop(backAndForth: true));
        host.Steps(11, 0.25);
        Assert.Equal(12.5, value, 0.001);
        host.Steps(4, 0.25);
        Assert.Equal(17.5, value, 0.001);
        endless.Complete();
        Assert.False(endless.IsRunning);
    }

    [Fact]
    public void Completing_ends_every_part_inside_the_call_and_lets_all_waiters_go()
    {
        var stairs = Stairs();
        var part = To(50, 1);
        stairs.Append(part);
        host.Steps(3, 0.5);
        var waiters = new[] { stairs.Task, stairs.Task, part.Task };

        stairs.Complete();
        Assert.All(waiters, w => Assert.True(w.IsCompleted));
        Assert.Equal((50, "last"), (value, told.Last(t => !t.StartsWith("from"))));
        Assert.False(part.IsRunning);
    }
}
