using System.Collections;
using Pexmora;

namespace Fennoway.Tests.Foundation;

public sealed class TaskManagerTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<string> done = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Delayed_calls_come_in_their_frame()
    {
        TaskManager.DoNextFrame(() => done.Add("now"), 0);
        TaskManager.DoNextFrame(() => done.Add("next"));
        TaskManager.DoNextFrame(() => done.Add("third"), 3);
        TaskManager.DoSecondsAfter(() => done.Add("0.5 s"), 0.5f);
        Assert.Equal(["now"], done);

        host.Step(0.1);
        Assert.Equal(["now", "next"], done);
        host.Step(0.1);
        host.Step(0.1);
        Assert.Equal(["now", "next", "third"], done);
        host.Step(0.1);
        host.Step(0.1);
        Assert.Equal(["now", "next", "third", "0.5 s"], done);
    }

    [Fact]
    public void The_next_frame_is_a_later_one_also_for_who_asks_inside_a_frame()
    {
        Frame.Post(() => TaskManager.DoNextFrame(() => done.Add("next")));
        host.Step();
        Assert.Empty(done);
        host.Step();
        Assert.Equal(["next"], done);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Calls_from_another_thread_run_in_order_and_one_that_fails_stops_none(bool isRunnerThere)
    {
        if (isRunnerThere) TaskManager.ExecuteOnMainThread(() => done.Add("at once"));
        Assert.Equal(isRunnerThere, done.Remove("at once"));

        var other = new Thread(() =>
        {
            TaskManager.ExecuteOnMainThread(() => throw new InvalidOperationException("told"));
            TaskManager.ExecuteOnMainThread(() => done.Add($"main thread: {Frame.IsMainThread}"));
        });
        other.Start();
        other.Join();
        Assert.Empty(done);
        host.Step();
        Assert.Equal(["main thread: True"], done);
        Assert.Contains("told", Assert.Single(host.Failures));
    }

    [Fact]
    public void Managed_routines_step_with_physics_and_ignore_waits()
    {
        TaskRunner.Instance.RunManaged(Steps());
        host.Step();
        host.Step(0.1);
        Assert.Equal(["one", "two"], done);

        IEnumerator Steps()
        {
            done.Add("one");
            yield return Frame.Delay(5000);
            done.Add("two");
        }
    }

    [Fact]
    public void After_Destroy_the_next_call_makes_a_new_runner()
    {
        TaskManager.DoNextFrame(() => done.Add("lost"));
        TaskRunner.Instance.Destroy();
        TaskManager.DoNextFrame(() => done.Add("kept"));
        host.Step();
        Assert.Equal(["kept"], done);
    }
}
