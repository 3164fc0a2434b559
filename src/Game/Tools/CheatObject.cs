namespace Utility;

/// <summary>Hides what it sits on from players.</summary>
public sealed class CheatObject : Component
{
    /// <summary>Not later: they would see it for a frame.</summary>
    protected override void WhenCreated()
    {
        if (!Define.IsTesting) Node.Active = false;
    }
}
