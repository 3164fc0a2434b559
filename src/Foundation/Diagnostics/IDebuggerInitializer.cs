namespace KestromPlatform.Diagnostics;

public interface IDebuggerInitializer
{
    /// <summary>True while no line may be handed on, for want of the player's consent.</summary>
    bool IsDebuggerBlocked();
}
