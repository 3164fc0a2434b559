namespace Pexmora.Promotion;

/// The screen that is locked for an ad. Whoever first reports its end opens it.
sealed class AdScreen(IDisposable? screenLock)
{
    bool isOpen;

    /// False when that was done before.
    public bool Open()
    {
        if (isOpen) return false;
        isOpen = true;
        screenLock?.Dispose();
        return true;
    }
}
