namespace KestromModule.Utility;

/// <summary>Has a say in where a safe panel lies.</summary>
public abstract class AbstractSafeAreaExtension : Component
{
    /// <summary>Asks for the panel to be placed anew in this frame.</summary>
    public abstract bool NeedUpdate();
    public abstract void ChangeSafeAreaInPixel(ref Rect safeArea);
    /// <summary>The same in shares of the screen.</summary>
    public abstract void ChangeSafeAreaInRatio(ref Rect safeArea);
}
