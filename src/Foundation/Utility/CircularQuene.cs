namespace KestromModule.Core;

/// A list that forgets its oldest element when one is added beyond its bound.
public class CircularQuene<T>(int maxCount) : List<T>
{
    /// A lower bound does not shorten the list.
    public int MaxCount { get; set; } = maxCount;

    public new void Add(T variable)
    {
        base.Add(variable);
        if (Count > MaxCount) RemoveAt(0);
    }

    /// Takes the newest.
    public T Pop()
    {
        var newest = this[^1];
        RemoveAt(Count - 1);
        return newest;
    }
}
