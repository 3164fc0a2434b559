namespace KestromModule.CommonLog;

/// <summary>Keeps a play that was interrupted, in case it never goes on. It is on the disk when the pause has begun, as all that is kept.</summary>
static class ClearInfoDataSerializer
{
    const string MainKey = "ClearInfoLogger_SaveKey", StartKey = "ClearInfoMaker_SaveStartLogKey", FinishKey = "ClearInfoMaker_SaveEndLogKey";

    public static void SaveLog(ClearInfoData play)
    {
        SettingsStore.SetString(MainKey, Json.Write(play.Main));
        if (play.OnStart != null) SettingsStore.SetString(StartKey, Json.Write(play.OnStart));
        if (play.OnFinish != null) SettingsStore.SetString(FinishKey, Json.Write(play.OnFinish));
    }

    /// <summary>None where nothing is kept.</summary>
    public static ClearInfoData? LoadSavedLog() =>
        SettingsStore.Read(MainKey, Json.Read<ClearInfoDataMain>) is not { } main ? null : new ClearInfoData
        {
            Main = main,
            OnStart = SettingsStore.Read(StartKey, Json.Read<ClearInfoDataOnStart>),
            OnFinish = SettingsStore.Read(FinishKey, Json.Read<ClearInfoDataOnFinish>),
        };

    public static void RemoveSavedLog()
    {
        foreach (var key in new[] { MainKey, StartKey, FinishKey }) SettingsStore.Delete(key);
    }
}
