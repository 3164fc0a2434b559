using KestromModule.Network;

namespace Fennoway.Tests.Foundation;

public sealed class NetworkCheckerTests : IDisposable
{
    sealed class ScriptedRoutine(Action<bool> callback) : CheckRoutine(3, 1, 10, 0, callback)
    {
        public Func<bool> Answer = () => true;
        public int Probes;
        protected override async Task<bool> Check(CancellationToken cancel)
        {
            Probes++;
            await Task.CompletedTask;
            return Answer();
        }
    }

    readonly TestHost host = new();
    readonly List<bool> verdicts = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Only_a_change_is_told_and_a_loss_after_the_third_failure()
    {
        var routine = new ScriptedRoutine(verdicts.Add);
        host.Steps(5, seconds: 1);
        Assert.Equal([true], verdicts);
        Assert.Equal(1, routine.Probes);

        routine.Answer = () => throw new InvalidOperationException("no such probe");
        host.Steps(5, seconds: 1);
        Assert.Equal(1, routine.Probes);
        host.Steps(2, seconds: 1);
        Assert.Equal([true], verdicts);
        host.Step(1);
        Assert.Equal([true, false], verdicts);

        routine.Answer = () => true;
        host.Step(1);
        Assert.Equal([true, false, true], verdicts);

        routine.StopUpdateLoop();
        host.Steps(20, seconds: 1);
        Assert.Equal(5, routine.Probes);
    }

    [Fact]
    public void A_device_without_network_is_not_probed()
    {
        Device.Info = Device.Info with { Reach = Reach.None };
        var routine = new ScriptedRoutine(verdicts.Add);
        host.Steps(3);
        Assert.Equal([false], verdicts);

        Device.Info = Device.Info with { Reach = Reach.Wifi };
        host.Step();
        Assert.Equal([false, true], verdicts);
        Assert.Equal(1, routine.Probes);
    }

    [Fact]
    public void A_watch_leaves_nothing_to_collect_while_it_waits()
    {
        _ = new ScriptedRoutine(verdicts.Add);
        host.Steps(100, seconds: 0.001);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Steps(1000, seconds: 0.001);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
    }

    [Fact]
    public void A_server_that_refuses_is_there()
    {
        using var server = new WebServer();
        NetworkChecker.AddCheckerWithHttpHead(server.Url + "/nothing", 5, 1, 300, verdicts.Add);
        host.Meanwhile(() => verdicts.Count == 1);
        Assert.Equal([true], verdicts);
    }

    [Fact]
    public void Who_listens_late_hears_the_last_verdict()
    {
        GlobalNetworkChecker.SetCheckerWithEngineDefault(5, 2, 600);
        GlobalNetworkChecker.OnNetworkStateChanged += verdicts.Add;
        Assert.Empty(verdicts);
        host.Step();
        GlobalNetworkChecker.OnNetworkStateChanged += verdicts.Add;
        Assert.Equal([true, true], verdicts);
    }
}
