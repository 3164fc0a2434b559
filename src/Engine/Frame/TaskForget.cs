namespace Fennoway.Engine;

public static class TaskForget
{
    /// For a task that nobody awaits: logs its failure, never throws.
    public static async void Forget(this Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { Log.Exception(e); }
    }

    public static void Forget(this ValueTask task) => task.AsTask().Forget();
}
