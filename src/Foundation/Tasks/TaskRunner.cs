using System.Collections;
using KestromPlatform.Diagnostics;

namespace Pexmora;

/// <summary>Runs routines on a node of its own.</summary>
public sealed class TaskRunner
{
    sealed class State { public TaskRunner? Instance; }

    readonly ComponentTask _runner;

    TaskRunner(ComponentTask runner) => _runner = runner;

    static State My => Fennoway.Engine.Run.Get<State>();

    public static bool Exists => My.Instance != null;
    public static TaskRunner Instance => My.Instance ??= InitInstance();

    static TaskRunner InitInstance()
    {
        var node = Scene.Kept.Root.Find("TaskRunner") ?? new Node("TaskRunner", Scene.Kept.Root);
        return new TaskRunner(node.Add<ComponentTask>());
    }

    bool IsReady => _runner is { IsAlive: true, Enabled: true };

    /// <summary>One step a frame; the first one inside this call.</summary>
    public Routine? Run(IEnumerator routine)
    {
        if (!IsReady)
        {
            Debugger.Error($"TaskRunner._runner is null?. Run Failed : {routine}");
            return null;
        }
        _runner.Node.Active = true;
        return _runner.StartRoutine(routine);
    }

    public Routine? Run(IEnumerable routines) => Run(routines.GetEnumerator());

    /// <summary>To its end inside the call, without any wait.</summary>
    public void RunSync(IEnumerator routine)
    {
        while (routine.MoveNext()) { }
    }

    public void RunSync(IEnumerable routines) => RunSync(routines.GetEnumerator());

    /// <summary>One step with each fixed step, without any wait.</summary>
    public void RunManaged(IEnumerator routine)
    {
        if (!IsReady) return;
        _runner.Node.Active = true;
        _runner.StartRoutineManaged(routine);
    }

    public void RunManaged(IEnumerable routines) => RunManaged(routines.GetEnumerator());

    public void PauseManaged() => _runner.paused = true;
    public void ResumeManaged() => _runner.paused = false;

    /// <summary>Managed routines go on.</summary>
    public void Stop() => _runner.StopRoutines();

    /// <summary>The next use makes a new runner.</summary>
    public void Destroy()
    {
        Stop();
        _runner.Node.DestroyNow();
        My.Instance = null;
    }

    public void ExecuteOnMainThread(Action? action)
    {
        Debugger.Assert(_runner.IsAlive, "");
        if (_runner.IsAlive) _runner.ExecuteOnMainThread(action);
    }
}
