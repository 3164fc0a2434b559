namespace Fennoway.Engine;

public static class TaskForget
{
    /// For a task that nobody awaits: logs its failure, never throws.
    public static void Forget(this Task task) => _ = Watch(task);
    public static void Forget(this ValueTask task) => task.AsTask().Forget();

    // No `async void`: a test runner waits for the end of each, and some work of the game never ends.
    static async Task Watch(Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { Log.Exception(e); }
    }
}
