namespace Utility;

/// Hides what it sits on from players.
public sealed class CheatObject : Component
{
    /// Not later: they would see it for a frame.
    protected override void WhenCreated()
    {
        if (!Define.IsTesting) Node.Active = false;
    }
}
