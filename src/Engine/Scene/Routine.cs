using System.Collections;

namespace Fennoway.Engine;

/// <summary>Steps that a component runs, one a frame. A step may yield null, other steps to run in between, or a task or routine to wait
/// for.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> stack = new();
    Func<bool>? isOver;
    Task? awaited;
    /// <summary>Its next step comes in a later frame.</summary>
    readonly int begun = Frame.Number;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        stack.Push(steps);
    }

    public bool IsRunning { get; private set; } = true;
    internal Component Owner { get; }
    internal bool IsDue => Owner.IsRunning && Frame.Number > begun;

    public void Stop() => IsRunning = false;

    internal void Step()
    {
        if (isOver is { } over && !over()) return;
        isOver = null;
        try { Advance(); }
        catch (Exception e)
        {
            Stop();
            Log.Exception(e);
        }
    }

    void Advance()
    {
        awaited?.GetAwaiter().GetResult(); // its failure is the routine's
        awaited = null;
        while (IsRunning && stack.TryPeek(out var top))
        {
            if (!top.MoveNext()) { stack.Pop(); continue; }
            if (top.Current is IEnumerator inner) { stack.Push(inner); continue; }
            WaitFor(top.Current);
            return;
        }
        IsRunning = false;
    }

    void WaitFor(object? what)
    {
        if (what is Task task) (awaited, isOver) = (task, () => task.IsCompleted);
        else if (what is Routine routine) isOver = () => !routine.IsRunning;
        else if (what is Tween tween) isOver = () => !tween.IsRunning;
    }
}
