using System.Collections;

namespace Fennoway.Engine;

/// Steps that a component runs, one a frame. A step may yield null, another enumerator, or a task to wait for.
public sealed class Routine(Component owner, IEnumerator steps)
{
    readonly Stack<IEnumerator> stack = new([steps]);
    Task? awaited;

    public bool IsRunning { get; private set; } = true;
    internal Component Owner => owner;

    public void Stop() => IsRunning = false;

    internal void Step()
    {
        if (awaited is { IsCompleted: false }) return;
        awaited = null;
        while (IsRunning && stack.TryPeek(out var top))
        {
            if (!top.MoveNext()) { stack.Pop(); continue; }
            if (top.Current is IEnumerator inner) { stack.Push(inner); continue; }
            awaited = top.Current as Task;
            return;
        }
        IsRunning = false;
    }
}
