/// <summary>Lines that stand out: with the prefix switched on, each follows a separator line. The log itself shows no colours.</summary>
public static class ColoredDebug
{
    public static bool EnablePrefix
    {
        get => SettingsStore.GetInt("ColoredDebug_EnablePrefix") == 1;
        set => SettingsStore.SetInt("ColoredDebug_EnablePrefix", value ? 1 : 0);
    }

    public static string Prefix
    {
        get => SettingsStore.GetString("ColoredDebug_Prefix", "#####################");
        set => SettingsStore.SetString("ColoredDebug_Prefix", value);
    }

    public static void Log(object? message, DebugColor color) => Log(message, GetHtmlColorCode(color));

    public static void Log(object? message, string htmlColorCode)
    {
        if (EnablePrefix) Fennoway.Engine.Log.Plain(Prefix);
        Fennoway.Engine.Log.Plain(message?.ToString() ?? "");
    }

    public static string GetHtmlColorCode(DebugColor color) => color switch
    {
        DebugColor.Cyan => "00FFFF",
        DebugColor.Lime => "00FF22",
        DebugColor.Yellow => "FFFF00",
        DebugColor.White => "FFFFFF",
        DebugColor.Orange => "FAD656",
        DebugColor.Purple => "C99BFF",
        DebugColor.Red => "D77265",
        _ => throw new ArgumentOutOfRangeException(nameof(color)),
    };
}
