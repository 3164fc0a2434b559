namespace KestromModule.Core;

/// <summary>A list that forgets its oldest element when one is added beyond its bound. Nothing uses it yet.</summary>
public class CircularQuene<T>(int maxCount) : List<T>
{
    /// <summary>A lower bound does not shorten the list.</summary>
    public int MaxCount { get; set; } = maxCount;

    public new void Add(T variable)
    {
        base.Add(variable);
        if (Count > MaxCount) RemoveAt(0);
    }

    /// <summary>Takes the newest.</summary>
    public T Pop()
    {
        var newest = this[^1];
        RemoveAt(Count - 1);
        return newest;
    }
}
