using System.Globalization;
using KestromPlatform.Core;

public sealed partial class PlatformContext
{
    static readonly string Line = new('=', 60);

    /// Older versions wrote their dates as the device's language has them.
    static void MigrateDates()
    {
        MigrateDateTime(LastPlayedKey);
        MigrateDateTime(InstalledKey);
        IsCompletedMigration = true;
    }

    static void MigrateDateTime(string key)
    {
        Debugger.Verbose("MigrationDateTime::" + key);
        if (!SettingsStore.Has(key))
        {
            Debugger.Verbose($"MigrationDateTime::{key} not found");
            return;
        }
        if (DateTime.TryParse(SettingsStore.GetString(key), CultureInfo.CurrentCulture, out var date))
        {
            Keep(key, date);
            return;
        }
        Debugger.Verbose($"MigrationDateTime::{key} migration parse fail");
        SettingsStore.Delete(key);
    }

    void WriteBanner()
    {
        Debugger.Info("Initialize Debugger");
        Debugger.Info("Debugger.EnableLocalLog:" + Debugger.EnableLocalLog);
        Debugger.Info($"{Line}\n    {appID} ({NativeInterface.GetBundleIdentifier()}) Version: {NativeInterface.GetBundleVersion()}"
            + $"[r{revision}/{sharedRevision}]\n\tScreen - Width: {Screen.Size.X}, Height: {Screen.Size.Y}\n{Line}");
    }

    /// A mean of every two seconds.
    static async Task SampleFrameRate()
    {
        while (true)
        {
            var (frames, seconds) = (Frame.Number, Clock.RealSeconds);
            await Frame.Delay(2000);
            Profile.UpdateFPSHistory((float)Math.Round((Frame.Number - frames) / (Clock.RealSeconds - seconds)));
        }
    }

    static async Task EchoTouches()
    {
        while (true)
        {
            if (Controls.Touches is [var touch, ..])
            {
                var phase = touch.WentDown ? "Began" : touch.WentUp ? "Ended" : "Moved";
                Debugger.Verbose(FormattableString.Invariant($"EI] {phase} ({touch.Position.X},{touch.Position.Y})"));
            }
            await Frame.Next();
        }
    }
}
