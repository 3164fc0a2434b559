namespace KestromModule.SceneBase;

/// A call to whoever listens. Listeners may come and go on any thread.
sealed class Announcement
{
    public event Action? Heard;

    public void Publish(string name)
    {
        Debugger.Verbose(name + " START");
        Heard?.Invoke();
    }
}
