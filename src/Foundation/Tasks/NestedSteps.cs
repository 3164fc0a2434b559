using System.Collections;

namespace Tasks;

/// <summary>A routine with the routines it enters, advanced one step at a time. Waits that they yield are not honoured.</summary>
sealed class NestedSteps(IEnumerator routine)
{
    readonly Stack<IEnumerator> stack = new([routine]);

    public bool IsEmpty => stack.Count == 0;

    public void Step()
    {
        var top = stack.Peek();
        if (!top.MoveNext()) stack.Pop();
        else if (top.Current == top) return;
        else if (top.Current is IEnumerable routines) stack.Push(routines.GetEnumerator());
        else if (top.Current is IEnumerator inner) stack.Push(inner);
    }
}
