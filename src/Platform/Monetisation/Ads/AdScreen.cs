namespace Pexmora.Promotion;

/// <summary>The screen that is locked for an ad. Whoever first reports its end opens it.</summary>
sealed class AdScreen(IDisposable? screenLock)
{
    bool isOpen;

    /// <summary>False when that was done before.</summary>
    public bool Open()
    {
        if (isOpen) return false;
        isOpen = true;
        screenLock?.Dispose();
        return true;
    }
}
