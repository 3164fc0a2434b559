using KestromPlatform.AnalyticsBase;

namespace Utility.Optimization;

/// <summary>Puts slow devices on the low setting, for good: by their memory at the start, or by the frames that they manage.</summary>
public static class QualitySettingHelper
{
    const string LowFPSDevice = "LowFPSDevice";
    const int LowRamSize = 4096;
    const int SecondsBeforeJudging = 120;
    const int FramesExpected = 30;

    /// <summary>How richly the game is drawn.</summary>
    public enum Levels { VeryLow = 0, Low = 1, Medium = 2, High = 3, VeryHigh = 4, Ultra = 5, CustomLow = 6, CustomMedium = 7, CustomHigh = 8 }

    sealed class State { public Levels Level = Levels.CustomHigh; }

    public static Levels CurrentLevel
    {
        get => Run.Get<State>().Level;
        set
        {
            Run.Get<State>().Level = value;
            Renderer.IsPlain = value is Levels.VeryLow or Levels.Low or Levels.CustomLow;
        }
    }
    public static bool IsLowFPSDevice { get => PrefsHelper.GetBool(LowFPSDevice); set => PrefsHelper.SetBool(LowFPSDevice, value); }
    public static bool IsLowMemoryDevice => Device.Info.GraphicsMemoryMegabytes <= LowRamSize;

    public static bool IsLowSpecAndroidDevice() => IsLowFPSDevice || Define.IsAndroid && IsLowMemoryDevice;

    public static void Initialize() => Reset();

    public static void Reset()
    {
        if (IsLowSpecAndroidDevice()) SetLowQualitySettings();
    }

    public static void SetLowQualitySettings()
    {
        IsLowFPSDevice = true;
        CurrentLevel = Levels.CustomLow;
        var device = Device.Info;
        AnalyticsHelper.LogEvent("quality_setting", "LowMemory", device.Dpi, device.MemoryMegabytes, device.GraphicsMemoryMegabytes);
    }

    public static void CheckFPSAndResetQuality()
    {
        if (!Define.IsAndroid || IsLowFPSDevice || Clock.RealSeconds < SecondsBeforeJudging) return;
        var frames = Profile.FPS;
        if (frames is <= 0 or >= FramesExpected) return;
        SetLowQualitySettings();
        var device = Device.Info;
        AnalyticsHelper.LogEvent("quality_setting", "LowFPS", frames, device.Dpi, device.MemoryMegabytes, device.GraphicsMemoryMegabytes);
    }
}
