namespace Fennoway.Engine;

public static class TaskForget
{
    /// <summary>For a task that nobody awaits: logs its failure, never throws.</summary>
    public static void Forget(this Task task) =>
        // On the thread where it failed. An `await` would bring its end to the frames, which a test runner then waits for,
        // also where there are none any more.
        task.ContinueWith(static failed => Log.Exception(failed.Exception!.InnerException!), CancellationToken.None,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
}
