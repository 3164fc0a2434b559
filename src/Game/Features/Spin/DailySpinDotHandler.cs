namespace Fennoway.Game;

/// <summary>A knob on the wheel's rim. It tells when it has just passed the top, where the pointer is.</summary>
public sealed class DailySpinDotHandler : Component
{
    const float INTERVAL_SEC = 0.1f;
    /// <summary>Degrees beyond the top.</summary>
    const float Reach = 10;

    double lastTime;

    public int index { get; set; }
    public event Action<int>? onSendEvent;

    protected override void EachFrame()
    {
        if (Frame.Time - lastTime < INTERVAL_SEC || Node.WorldAngles.Z is not (> 0 and < Reach)) return;
        lastTime = Frame.Time;
        onSendEvent?.Invoke(index);
    }
}
