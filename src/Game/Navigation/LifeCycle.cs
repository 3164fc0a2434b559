namespace KestromModule.Ombrel;

/// <summary>Calls what a page or popup does when it comes or goes. A failure there is told and does not stop the change, which would leave
/// the player before a locked screen.</summary>
static class LifeCycle
{
    public static void Call(Action step)
    {
        try { step(); }
        catch (Exception e) { Log.Exception(e); }
    }

    public static async Task Await(Func<Task> animation)
    {
        try { await animation(); }
        catch (Exception e) { Log.Exception(e); }
    }
}
