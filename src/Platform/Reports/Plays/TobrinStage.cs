namespace KestromModule.CommonLog;

/// <summary>The stage that is played, as events name it.</summary>
public static class TobrinStage
{
    const string TOBRIN_STAGE_NAME_KEY = "TOBRIN_STAGE_NAME_KEY";

    sealed class State { public string? Session; }

    /// <summary>Tells one play of a stage from another.</summary>
    internal static string? Session { get => Run.Get<State>().Session; set => Run.Get<State>().Session = value; }

    public static string StageName => SettingsStore.GetString(TOBRIN_STAGE_NAME_KEY) + (string.IsNullOrEmpty(Session) ? "" : "&" + Session);
    public static void SetStageName(string stageName) => SettingsStore.SetString(TOBRIN_STAGE_NAME_KEY, stageName);
}
