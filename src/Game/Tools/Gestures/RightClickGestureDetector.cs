namespace KestromModule.CheatPad;

public sealed class RightClickGestureDetector : BaseGestureDetector
{
    public override bool HasGestureInput => Controls.IsHeld("MouseRight");
}
