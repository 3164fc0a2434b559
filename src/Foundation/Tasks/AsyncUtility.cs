using KestromPlatform.Diagnostics;

namespace Pexmora;

public static class AsyncUtility
{
    /// <summary>One action after the other, spread over frames so that none spends much more than longTaskTime seconds on them.</summary>
    public static async Task RunActions(string logName, int count, Func<int, Task> callback, float longTaskTime = 0.1f)
    {
        RealWatch total = new(), frame = new(), each = new();
        for (var i = 0; i < count; i++)
        {
            if (frame.Elapsed.TotalSeconds > longTaskTime)
            {
                Debugger.Verbose($"RunActions: {logName}: {i}: overtime: {frame.Elapsed}");
                total.Stop();
                await Frame.Next();
                total.Start();
                frame.Restart();
            }
            Debugger.Verbose($"RunActions: {logName}: START {i}");
            each.Restart();
            await callback(i);
            Debugger.Verbose($"RunActions: {logName}: END {i}: Elapsed: {each.Elapsed}, Total: {total.Elapsed}");
        }
        Debugger.Verbose($"RunActions: {logName}: END ALL : {total.Elapsed}");
    }
}
