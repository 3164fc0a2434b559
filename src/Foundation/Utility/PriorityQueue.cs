using System.Collections;

namespace KestromModule.Utility;

/// <summary>Hands out first what its comparer ranks highest; among equals the one that came last. Nothing uses it yet.</summary>
public class PriorityQueue<T>(IComparer<T>? comparer = null) : IEnumerable<T>
{
    // A heap: the children of i are at 2i + 1 and 2i + 2, and none is greater than its parent.
    readonly List<T> heap = [];
    readonly IComparer<T> Comparision = comparer ?? Comparer<T>.Default;

    public PriorityQueue(Comparison<T> comparison) : this(Comparer<T>.Create(comparison)) { }

    public int Count => heap.Count;

    public void Enqueue(T data)
    {
        heap.Add(data);
        for (var i = heap.Count - 1; i > 0 && Comparision.Compare(heap[i], heap[(i - 1) / 2]) >= 0; i = (i - 1) / 2)
            Swap(i, (i - 1) / 2);
    }

    public T Dequeue()
    {
        var top = heap[0];
        heap[0] = heap[^1];
        heap.RemoveAt(heap.Count - 1);
        for (var i = 0; Highest(i) is var next && next != i; i = next) Swap(i, next);
        return top;
    }

    /// <summary>Of a parent and its two children.</summary>
    int Highest(int parent)
    {
        var highest = parent;
        for (var child = 2 * parent + 1; child <= 2 * parent + 2 && child < heap.Count; child++)
            if (Comparision.Compare(heap[highest], heap[child]) < 0) highest = child;
        return highest;
    }

    void Swap(int a, int b) => (heap[a], heap[b]) = (heap[b], heap[a]);

    public T Peek() => heap[0];

    /// <summary>From the highest to the lowest.</summary>
    public List<T> GetSortedList()
    {
        var sorted = new List<T>(heap);
        sorted.Sort((a, b) => Comparision.Compare(b, a));
        return sorted;
    }

    public IEnumerator<T> GetEnumerator()
    {
        foreach (var item in GetSortedList()) yield return item;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
