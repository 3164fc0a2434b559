using System.Collections.Concurrent;

namespace KestromModule.Utility;

/// <summary>Plain objects for reuse, from any thread.</summary>
public class SimplePool<T> where T : IPoolable, new()
{
    readonly ConcurrentBag<T> reserved = [];

    public SimplePool(int capacity = 0) => Reserve(capacity);

    /// <summary>Has at least that many ready.</summary>
    public void Reserve(int capacity)
    {
        while (reserved.Count < capacity) reserved.Add(Create());
    }

    /// <summary>Has that many more ready.</summary>
    public void WarmUp(int count)
    {
        for (var i = 0; i < count; i++) reserved.Add(Create());
    }

    public T Get()
    {
        if (!reserved.TryTake(out var idle)) return Create();
        idle.OnPrepared();
        return idle;
    }

    public void Abandon(T used)
    {
        used.OnAbandoned();
        reserved.Add(used);
    }

    public void Abandon(object o)
    {
        if (o is T used) Abandon(used);
    }

    public virtual T Create()
    {
        var made = new T();
        made.OnPrepared();
        return made;
    }

    public void Clear() => reserved.Clear();
}
