namespace KestromModule.PexoSound;

/// <summary>The device's vibrator.</summary>
public abstract class Vibration
{
    sealed class State { public readonly Vibration Instance = new VibrationAndroid(); }

    public static Vibration Instance => Run.Get<State>().Instance;

    public bool IsHapticSupported { get; protected set; }

    public abstract void Initialize();
    public abstract void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType);
}
