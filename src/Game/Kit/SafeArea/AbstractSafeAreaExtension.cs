namespace KestromModule.Utility;

/// Has a say in where a safe panel lies.
public abstract class AbstractSafeAreaExtension : Component
{
    /// Asks for the panel to be placed anew in this frame.
    public abstract bool NeedUpdate();
    public abstract void ChangeSafeAreaInPixel(ref Rect safeArea);
    /// The same in shares of the screen.
    public abstract void ChangeSafeAreaInRatio(ref Rect safeArea);
}
