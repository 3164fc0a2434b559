namespace Utility;

/// Hides what it sits on from players.
public sealed class CheatObject : Component
{
    protected override void WhenStarted()
    {
        if (!Define.IsTesting) Node.Active = false;
    }
}
