using System.Globalization;
using KestromModule.Utility;

public sealed partial class PlatformContext
{
    static readonly string Line = new('=', 60);

    /// <summary>Older versions wrote their dates as the device's language has them.</summary>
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
        if (IsOldDate(SettingsStore.GetString(key), out var date))
        {
            Keep(key, date);
            return;
        }
        Debugger.Verbose($"MigrationDateTime::{key} migration parse fail");
        SettingsStore.Delete(key);
    }

    /// <summary>Our own form comes first: some languages count the years from another one, and would take it for a date long ago.</summary>
    static bool IsOldDate(string text, out DateTime date) =>
        DateTime.TryParseExact(text, DateTimeExtension.Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out date)
        || DateTime.TryParse(text, CultureInfo.CurrentCulture, out date);

    void WriteBanner()
    {
        Debugger.Info("Initialize Debugger");
        Debugger.Info("Debugger.EnableLocalLog:" + Debugger.EnableLocalLog);
        Debugger.Info($"{Line}\n    {appID} ({NativeInterface.GetBundleIdentifier()}) Version: {NativeInterface.GetBundleVersion()}"
            + $"[r{revision}/{sharedRevision}]{(Debugger.EnableLocalLog ? $"\n\tVID: {Profile.VID}" : "")}\n\tScreen - Width: {Screen.Size.X}, Height: {Screen.Size.Y}\n{Line}");
    }

    /// <summary>A mean of every two seconds.</summary>
    static async Task SampleFrameRate()
    {
        while (true)
        {
            var (frames, seconds) = (Frame.Number, Clock.RealSeconds);
            await Frame.Delay(2000);
            Profile.UpdateFPSHistory((float)Math.Round((Frame.Number - frames) / (Clock.RealSeconds - seconds)));
        }
    }

    /// <summary>The player's level, which holds the switch, is read after this part has started, and may change at any time.</summary>
    void StartEcho()
    {
        if (isEchoing || !Profile.IsEchoInput) return;
        isEchoing = true;
        Debugger.Verbose("IsEchoInput");
        EchoTouches().Forget();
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
