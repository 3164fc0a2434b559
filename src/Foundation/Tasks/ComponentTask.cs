using System.Collections;
using KestromPlatform.Diagnostics;
using Tasks;

namespace Pexmora;

/// <summary>The component behind the task runner.</summary>
public sealed class ComponentTask : Component
{
    readonly List<IEnumerator> _enumerators = [];
    readonly Queue<Action?> executeOnMainThreadQueue = new();

    /// <summary>Holds the managed routines.</summary>
    public bool paused { get; set; }

    public void StartRoutineManaged(IEnumerator routine) => _enumerators.Add(new SingleTask(routine).GetEnumerator());

    public void ExecuteOnMainThread(Action? action)
    {
        if (Frame.IsMainThread)
        {
            action?.Invoke();
            return;
        }
        lock (executeOnMainThreadQueue)
        {
            executeOnMainThreadQueue.Enqueue(action);
            Debugger.Verbose($"ComponentTask.ExecuteOnMainThread Registered: {executeOnMainThreadQueue.Count}");
        }
    }

    protected override void EachFrame()
    {
        // Held while the actions run, so that what other threads add meanwhile waits for the next frame.
        lock (executeOnMainThreadQueue)
            while (executeOnMainThreadQueue.Count > 0)
            {
                Debugger.Verbose($"ComponentTask.Update Trying Action: {executeOnMainThreadQueue.Count}");
                Try(executeOnMainThreadQueue.Dequeue());
            }
    }

    static void Try(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception e) { Debugger.Error($"ComponentTask.Update Exception: {e}"); }
    }

    protected override void EachFixedStep()
    {
        if (paused) return;
        for (var i = 0; i < _enumerators.Count;)
        {
            var routine = _enumerators[i];
            if (Advance(routine)) i++;
            else _enumerators.Remove(routine);
        }
    }

    /// <summary>A routine that fails is told and ends, like one that the frame runs.</summary>
    static bool Advance(IEnumerator routine)
    {
        try { return routine.MoveNext(); }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }
}
