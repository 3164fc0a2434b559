namespace KestromModule.CheatPad;

/// <summary>Tells once that something has been held for a while. It has to be let go before it can tell again.</summary>
public abstract class BaseGestureDetector : Component
{
    float gestureElapsed;
    bool gestureAccepted;

    public float gestureSecond { get; set; } = 0.5f;
    public event Action? onGestureAccepted;

    public abstract bool HasGestureInput { get; }

    protected override void EachFrame()
    {
        if (!HasGestureInput)
        {
            (gestureElapsed, gestureAccepted) = (0, false);
            return;
        }
        gestureElapsed += Frame.UnscaledDelta;
        if (gestureAccepted || gestureElapsed <= gestureSecond) return;
        gestureAccepted = true;
        onGestureAccepted?.Invoke();
    }
}
