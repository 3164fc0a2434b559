namespace KestromPlatform.Core;

/// <summary>Does one thing at once and another at the end of its scope. Nothing uses it yet.</summary>
public sealed class DisposeGuard : IDisposable
{
    readonly Action? end;

    public DisposeGuard(Action? start, Action? end)
    {
        this.end = end;
        start?.Invoke();
    }

    public void Dispose() => end?.Invoke();
}
