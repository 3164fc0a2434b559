namespace KestromPlatform.Diagnostics;

public interface IDebuggerInitializer
{
    /// True while no line may be handed on, for want of the player's consent.
    bool IsDebuggerBlocked();
}
