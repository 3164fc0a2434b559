using KestromModule.SimpleJsonBase;
using KestromPlatform.Core;

namespace KestromPlatform.AnalyticsBase;

/// <summary>Keeps events that come while the game quits, where sending them then could fail. The next start sends them.</summary>
public static class BackupHandler
{
    const string ObjectsKey = "KestromPlatform_BackupLogs_Objects";
    /// <summary>As older versions stored them. Nobody can read those any more.</summary>
    static readonly string[] oldKeys = ["KestromPlatform_BackupLogs_Array", "KestromPlatform_BackupLogs_Dict"];

    /// <summary>As it is stored.</summary>
    sealed record LogEventBackup(string eventName, ANALYTICS_TYPE analyticsType, EventParameters.Data? eventParamData);

    sealed class State
    {
        public readonly List<LogEventBackup> BackupLogs = [];
        public bool IsApplicationQuitting;
    }

    static State My => Run.Get<State>();

    public static bool CanOccurCrash => My.IsApplicationQuitting && ApplicationUtil.IsRuntimeIOS;

    public static void BindEvents()
    {
        var my = My;
        App.Quitting += () => my.IsApplicationQuitting = true;
    }

    public static void BackupLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters eventParameters)
    {
        My.BackupLogs.Add(new LogEventBackup(eventName, analyticsType, eventParameters.Clone().data));
        SettingsStore.SetString(ObjectsKey, SimpleJsonConverter.Serialize(My.BackupLogs));
    }

    /// <summary>Once the first scene has been loaded.</summary>
    public static void AfterSceneLoad()
    {
        var loadedBackupLogs = SettingsStore.Read(ObjectsKey, SimpleJsonConverter.Deserialize<LogEventBackup?[]>) ?? [];
        foreach (var key in oldKeys.Append(ObjectsKey)) SettingsStore.Delete(key);
        foreach (var log in loadedBackupLogs)
            if (log?.eventParamData is { } data) AnalyticsHelper.LogEvent(log.eventName, log.analyticsType, new EventParameters(data));
    }
}
