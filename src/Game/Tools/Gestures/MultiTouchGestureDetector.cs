namespace KestromModule.CheatPad;

/// <summary>More fingers than that.</summary>
public sealed class MultiTouchGestureDetector : BaseGestureDetector
{
    public int gestureTouchCount { get; set; } = 2;

    public override bool HasGestureInput => Controls.Touches.Count > gestureTouchCount;
}
