using System.Numerics;

namespace Fennoway.Tests.Engine;

public sealed class TweenTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose()
    {
        Assert.Empty(host.Failures);
        host.Dispose();
    }

    [Theory]
    [InlineData("wheel")]
    [InlineData(7)]
    public void All_of_one_id_are_killed_where_they_are_or_completed(object id)
    {
        float killed = 0, completed = 0;
        var calls = 0;
        Tween Make(Action<float> set) => Tween.Number(0, 10, 1, set, Ease.Linear).Named(id).OnComplete(() => calls++);

        Make(v => killed = v);
        host.Steps(2, 0.5);
        Make(v => completed = v);
        Tween.Number(0, 10, 1, _ => { }).Named("another");
        Assert.True(Tween.IsActive(id));
        Tween.Complete(id);
        Assert.Equal((10, 10, 2), (killed, completed, calls));

        Make(v => killed = v);
        host.Steps(1, 0.5);
        Tween.Kill(id);
        host.Steps(3, 0.5);
        Assert.Equal((5, 2), (killed, calls));
        Assert.False(Tween.IsActive(id));
    }

    [Fact]
    public void Waiters_go_on_inside_the_call_that_ends_the_tween()
    {
        host.Step();
        var done = 0;
        var tween = Tween.Number(0, 1, 10, _ => { }).Loop();
        for (var i = 0; i < 3; i++) Wait(tween).Forget();
        tween.Complete();
        Assert.Equal(3, done);
        Wait(tween).Forget();
        Wait(null).Forget();
        Assert.Equal(5, done);

        async Task Wait(Tween? t)
        {
            await t;
            done++;
        }
    }

    [Fact]
    public void It_starts_where_the_node_is_when_its_delay_is_over()
    {
        var node = new Node("a", host.Root);
        var tween = node.MoveXTo(100, 1, Ease.Linear).After(1);
        host.Steps(1, 0.5);
        node.Anchored = new(50, 3);
        host.Steps(2, 0.5);
        Assert.Equal(new(75, 3), node.Anchored);
        host.Steps(1, 0.5);
        Assert.Equal((new Vector2(100, 3), false), (node.Anchored, tween.IsRunning));
    }

    [Theory]
    [InlineData(350, 10, 0)]
    [InlineData(10, 350, 0)]
    [InlineData(0, -180, 270)]
    [InlineData(0, 180, 90)]
    public void It_turns_the_shorter_way(float from, float to, float halfWay)
    {
        var node = new Node("a", host.Root) { LocalAngles = new(0, 0, from) };
        node.TurnTo(new(0, 0, to), 1, Ease.Linear);
        host.Step(0.5);
        var angle = node.LocalAngles.Z;
        Assert.Equal(halfWay, angle > 359.9f ? angle - 360 : angle, 0.01);
    }

    [Fact]
    public void A_path_tells_each_point_that_it_sets_off_to()
    {
        var node = new Node("a", host.Root);
        var told = new List<int>();
        Vector3[] points = [new(0, -100, 0), new(100, -100, 0), new(100, -300, -1)];
        node.MoveAlong(points, 4, Ease.Linear, told.Add);

        host.Step(0.5);
        Assert.Equal([0], told);
        host.Step(1);
        Assert.Equal([0, 1], told);
        Assert.Equal(50, node.Position.X, 0.5);
        host.Step(10);
        Assert.Equal([0, 1, 2, 3], told);
        Assert.Equal(points[2], node.Position);
    }

    [Fact]
    public void A_tween_and_a_delay_of_the_same_length_end_in_the_same_frame()
    {
        Tween? tween = null;
        Task? delay = null;
        var made = 0;
        Make().Forget();
        host.Until(() => tween is { IsRunning: false });
        Assert.True(delay!.IsCompleted);
        Assert.Equal(12, Frame.Number - made);

        async Task Make()
        {
            await Frame.Next();
            made = Frame.Number;
            tween = Tween.Number(0, 1, 0.2f, _ => { });
            delay = Frame.Delay(200);
        }
    }
}
