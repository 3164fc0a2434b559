using Record;

namespace Fennoway.Game;

/// <summary>What the player feels, as far as they have it switched on.</summary>
public static class VibrationHelper
{
    public static bool IsSupported => Haptics.IsSupported;

    public static void Initialize() => Haptics.IsOn = PlayerInfo.EnableVibration;

    public static void PlayPreset(HapticPreset preset) => Haptics.Play(preset);
    public static void PlayButton() => Haptics.Pulse(0.2f, 1);
    public static void PlayMagnet(int count, float secondsInterval) => PlayPulses(count, secondsInterval).Forget();

    /// <summary>The new state.</summary>
    public static bool ToggleVibrationSetting() => PlayerInfo.EnableVibration = Haptics.IsOn = !Haptics.IsOn;

    static async Task PlayPulses(int count, float secondsInterval)
    {
        for (var i = 0; i < count; i++)
        {
            Haptics.Pulse(Dice.Range(0.5f, 0.8f), 0);
            await Frame.Delay((int)(secondsInterval * 1000));
        }
    }
}
