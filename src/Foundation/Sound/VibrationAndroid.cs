namespace KestromModule.PexoSound;

public sealed class VibrationAndroid : Vibration
{
    public override void Initialize() => IsHapticSupported = Haptics.IsSupported;
    public override void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType) => Haptics.Vibrate(androidMillisecs);
}
