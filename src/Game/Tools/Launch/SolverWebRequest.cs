using KestromModule.ConfigurationSystem;
using KestromModule.Network;

namespace KestromModule.CheatPad;

/// <summary>Reports results to the solver's log. Without its address nothing is sent.</summary>
public static class SolverWebRequest
{
    const float TimeOut = 15;

    public static async Task SendLog(ISolverWebRequestParameter result)
    {
        if (Configuration.Get("SolverLogUrl", "") is not { Length: > 0 } service) return;
        var (error, _) = await WebRequestHelper.Get($"{service}/log.xlg?{QueryOf(result)}", TimeOut);
        if (error.text != null) Log.Error($"A result did not reach the solver's log: {error.text}");
    }

    static string QueryOf(ISolverWebRequestParameter result)
    {
        List<(string Name, string Value)> fields =
        [
            ("AppId", PlatformContext.AppID),
            ("AppVersion", Device.Info.AppVersion),
            ("RunGroup", result.RunGroup),
            ("LevelIndex", $"{result.LevelIndex}"),
            ("ExecutionTime", $"{result.ExecutionTime:c}"),
            ("EndResult", result.EndResult),
            ("InitialMoveCount", $"{result.InitialMoveCount}"),
            ("UsedMoveCount", $"{result.UsedMoveCount}"),
            .. (result.Values ?? []).Select((value, i) => ($"v{i + 1}", value)),
        ];
        return string.Join('&', fields.Select(field => $"{field.Name}={Uri.EscapeDataString(field.Value)}"));
    }
}
