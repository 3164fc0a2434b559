using System.Collections;
using Pexmora;
using Tasks;

namespace Fennoway.Tests.Foundation;

public sealed class CombinatorTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<string> done = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Serial_tasks_run_one_after_the_other_and_inner_ones_first()
    {
        var tasks = new SerialTasks { new FuncTask(() => done.Add("act")), Steps("a", 2, Steps("inner", 2)), Steps("b", 1) };
        tasks.onComplete += () => done.Add("end");
        TaskRunner.Instance.RunSync(tasks);
        Assert.Equal(["act", "a1", "inner1", "inner2", "a2", "b1", "end"], done);
        Assert.Equal(0, tasks.registeredTasks);
    }

    [Fact]
    public void Parallel_tasks_take_turns()
    {
        TaskRunner.Instance.RunSync(new ParallelTasks { Steps("a", 2), Steps("b", 2) });
        Assert.Equal(["a1", "b1", "a2", "b2"], done);
    }

    IEnumerator Steps(string name, int count, IEnumerator? inner = null)
    {
        for (var i = 1; i <= count; i++)
        {
            done.Add(name + i);
            yield return i == 1 ? inner : null;
        }
    }

    [Fact]
    public void Many_actions_are_spread_over_frames()
    {
        var all = AsyncUtility.RunActions("start", 3, i => { done.Add($"{i} in {Frame.Number}"); return Task.CompletedTask; }, longTaskTime: -1);
        host.Until(() => all.IsCompleted);
        Assert.Equal(["0 in 1", "1 in 2", "2 in 3"], done);
    }
}
