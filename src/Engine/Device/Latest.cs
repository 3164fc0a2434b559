namespace Fennoway.Engine;

static class Latest
{
    /// <summary>The oldest goes where there would be more than that.</summary>
    public static void AddLatest<T>(this Queue<T> queue, T item, int most)
    {
        if (queue.Count == most) queue.Dequeue();
        queue.Enqueue(item);
    }
}
