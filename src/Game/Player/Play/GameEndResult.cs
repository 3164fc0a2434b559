namespace Pages;

/// <summary>How a play ended, and how many pieces were left to move.</summary>
public sealed class GameEndResult(GameEndReason endReason, int remainMove)
{
    public readonly GameEndReason endReason = endReason;
    public readonly int remainMove = remainMove;
}
