namespace KestromModule.CheatPad;

/// More fingers than that.
public sealed class MultiTouchGestureDetector : BaseGestureDetector
{
    public int gestureTouchCount { get; set; } = 2;

    public override bool HasGestureInput => Controls.Touches.Count > gestureTouchCount;
}
