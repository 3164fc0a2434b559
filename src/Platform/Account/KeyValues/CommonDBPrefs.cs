using KestromPlatform.KelvarConfig;
using Environment = KestromPlatform.KelvarConfig.Environment;

namespace KestromPlatform.CommonDB;

/// <summary>The player's own values: on the disk with each save, and soon after on the server.</summary>
public static class CommonDBPrefs
{
    sealed class State
    {
        public Environment environment;
        public CommonDBData? dataSet;
        public bool IsReady;
        public Action? ReplaceData;
        public Action<UpdateRequest>? Save;
    }

    static State My => Run.Get<State>();

    /// <summary>Other values have taken the place of those that were here.</summary>
    public static event Action OnReplaceData { add => My.ReplaceData += value; remove => My.ReplaceData -= value; }
    public static event Action<UpdateRequest> OnSave { add => My.Save += value; remove => My.Save -= value; }

    /// <summary>This device and the server have agreed after the log-in.</summary>
    public static bool IsReady { get => My.IsReady; set => My.IsReady = value; }

    /// <summary>Each environment has its own.</summary>
    public static string SaveKey => "CommonDBPrefs_" + EnvironmentsString.From(My.environment);
    static string LostKey => SaveKey + "_LOST";

    /// <summary>What was kept here could not be read. Until the server's copy has come, that is the only one.</summary>
    public static bool IsLost => SettingsStore.Has(LostKey);

    public static CommonDBData DataSet
    {
        get
        {
            if (My.dataSet == null) Init(ConfigManager.TargetEnvironment);
            return My.dataSet!;
        }
    }

    static CommonDBData ReadyDataSet
    {
        get
        {
            AssertReady();
            return DataSet;
        }
    }

    public static void SetReady() => IsReady = true;

    /// <summary>What was not saved is gone.</summary>
    public static void Init(Environment environment)
    {
        My.environment = environment;
        var isKept = SettingsStore.Has(SaveKey);
        var kept = SettingsStore.Read(SaveKey, JsonConverter.Deserialize<CommonDBData>);
        if (isKept && kept == null) SettingsStore.SetInt(LostKey, 1);
        My.dataSet = kept ?? new CommonDBData();
    }

    public static bool HasKey(string key) => ReadyDataSet.HasKey(key);
    public static int GetInt(string key, int defaultValue) => ReadyDataSet.GetInt(key, defaultValue);
    public static float GetFloat(string key, float defaultValue) => ReadyDataSet.GetFloat(key, defaultValue);
    public static string GetString(string key, string defaultValue) => ReadyDataSet.GetString(key, defaultValue);
    public static void SetInt(string key, int newValue) => ReadyDataSet.SetInt(key, newValue);
    public static void SetFloat(string key, float newValue) => ReadyDataSet.SetFloat(key, newValue);
    public static void SetString(string key, string newValue) => ReadyDataSet.SetString(key, newValue);

    public static void Save()
    {
        AssertReady();
        Keep();
        var request = GetUpdateRequestFromDirty();
        ClearDirty();
        My.Save?.Invoke(request);
    }

    static void Keep()
    {
        SettingsStore.SetString(SaveKey, JsonConverter.Serialize(DataSet));
        SettingsStore.Save();
    }

    public static void ReplaceDataSet(Common? common)
    {
        DataSet.Replace(common);
        if (IsLost)
        {
            SettingsStore.Delete(LostKey);
            Keep();
        }
        My.ReplaceData?.Invoke();
    }

    public static void ReplaceDataSet(CommonDBData data)
    {
        My.dataSet = data;
        My.ReplaceData?.Invoke();
    }

    public static ReplaceRequest ToReplaceRequest() => new(DataSet.intData, DataSet.floatData, DataSet.stringData);
    public static UpdateRequest GetUpdateRequestFromDirty() => DataSet.GetUpdateRequestFromDirty();
    public static void ClearDirty() => DataSet.ClearDirty();
    public static void RestoreDirty(UpdateRequest request) => DataSet.RestoreDirty(request);

    static void AssertReady() => Debugger.Assert(IsReady, "Please use CommonDBPrefs when after IsReady set true");
}
