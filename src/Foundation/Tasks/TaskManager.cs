using System.Collections;

namespace Pexmora;

/// <summary>Delayed and main-thread calls for code that owns no component.</summary>
public static class TaskManager
{
    /// <summary>With 0 frames the action runs inside the call.</summary>
    public static void DoNextFrame(Action act, int yieldCount = 1)
    {
        TaskRunner.Instance.Run(Steps());

        IEnumerator Steps()
        {
            for (var i = 0; i < yieldCount; i++) yield return null;
            act();
        }
    }

    /// <summary>Counts game time, which stands still while the game is paused.</summary>
    public static void DoSecondsAfter(Action act, float sec)
    {
        TaskRunner.Instance.Run(Steps());

        IEnumerator Steps()
        {
            yield return Frame.Delay((int)MathF.Round(sec * 1000));
            act();
        }
    }

    public static Routine? StartRoutine(IEnumerator coR) => TaskRunner.Instance.Run(coR);

    /// <summary>At once on the main thread; from elsewhere in the next frame.</summary>
    public static void ExecuteOnMainThread(Action? act)
    {
        // Another thread may be the first to ask, and cannot make the runner.
        if (TaskRunner.Exists || Frame.IsMainThread) TaskRunner.Instance.ExecuteOnMainThread(act);
        else Frame.Post(() => act?.Invoke());
    }
}
