using KestromPlatform.Base;
using KestromPlatform.Core;

/// <summary>Knows since when the game is played on this device, and notices when the player leaves it and comes back.</summary>
public sealed partial class PlatformContext : IModuleContext, IApplicationEventListener, IGuiPassListener
{
    const string LastPlayedKey = "lastPlayed";
    const string InstalledKey = "installed";
    const string MigrationKey = "PC_DATETIME_COMPLETED_MIGRATION";

    /// <summary>The store that a build is made for.</summary>
    public enum StoreType
    {
        None = 0,
        AppleStore = 1,
        GoogleStore = 2,
        AmazonStore = 3,
        MacAppStore = 4,
        WindowsStore = 5,
        WindowsStandAlone = 6,
        LinuxStandAlone = 7,
    }

    sealed class State
    {
        public PlatformContext? Instance;
        public ConfigurationTable? Table;
    }

    static State My => Run.Get<State>();

    public string revision = "", sharedRevision = "";
    public bool isFirstRun;
    /// <summary>The screen of the device that the game has sent the player to.</summary>
    public string? recoverPoint;
    /// <summary>Both in universal time.</summary>
    public DateTime lastPlayed, installed;
    bool isEchoing;

    /// <summary>None until the platform has started.</summary>
    public static PlatformContext? Instance => My.Instance;
    public static ConfigurationTable ConfigurationTable => My.Table ??= LoadTable();
    public static StoreType storeType => ConfigurationTable.storeType;
    public static string AppID => ConfigurationTable.bundle.Split('.')[^1];

    public static bool IsCompletedMigration
    {
        get => PrefsUtil.GetBool(MigrationKey, false);
        set
        {
            PrefsUtil.SetBool(MigrationKey, value);
            SettingsStore.Save();
        }
    }

    public string appID => AppID;
    public string appDisplayName => "Fennoway";
    public int callbackOrder => 0;
    public bool IsNeedMigration => !isFirstRun && !IsCompletedMigration;

    public void Initialize()
    {
        Debugger.Verbose("PlatformContext :: Initialize START");
        My.Instance = this;
        isFirstRun = !SettingsStore.Has(LastPlayedKey);
        if (IsNeedMigration) MigrateDates();
        lastPlayed = PrefsUtil.GetDateTime(LastPlayedKey, Clock.UtcNow);
        installed = ReadInstalled();
        WriteBanner();
        StartEcho();
        Profile.OnCompleteSetUserLv += StartEcho;
        SampleFrameRate().Forget();
        ApplicationEventHelper.AddListener(this);
        ApplicationEventHelper.AddGuiListener(this);
        Debugger.Verbose("PlatformContext :: Initialize END");
    }

    public void OnFocusChanged(bool focused) { }
    public void OnGuiPass() { }

    public void OnPauseChanged(bool paused)
    {
        Debugger.Verbose($"PlatformContext :: OnPauseChanged :: {paused}, recoverPoint: {recoverPoint}");
        if (paused) KeepLastPlayed();
        else ComeBack();
    }

    public void OnQuitting()
    {
        Debugger.Verbose($"PlatformContext :: OnQuitting :: recoverPoint: {recoverPoint}");
        KeepLastPlayed();
    }

    /// <summary>A recover point silences one return only.</summary>
    void ComeBack()
    {
        var isExpected = recoverPoint != null;
        recoverPoint = null;
        Profile.UpdateSessionStartTime();
        if (!isExpected) Platform.InvokeOnEnterFromApplicationPause();
    }

    void KeepLastPlayed()
    {
        lastPlayed = Clock.UtcNow;
        Keep(LastPlayedKey, lastPlayed);
    }

    static DateTime ReadInstalled()
    {
        if (SettingsStore.Has(InstalledKey) && SafeConvertUtil.TryStringToDateTime(SettingsStore.GetString(InstalledKey), out var date)) return date;
        date = Clock.UtcNow;
        Keep(InstalledKey, date);
        return date;
    }

    static void Keep(string key, DateTime date)
    {
        PrefsUtil.SetDateTime(key, date);
        SettingsStore.Save();
    }

    static ConfigurationTable LoadTable()
    {
        try
        {
            var table = Resources.Json<ConfigurationTable>("config/kestromplatform.configuration.json")
                ?? throw new FileNotFoundException("kestromplatform.configuration");
            // The one build that there is plays the part of the phone that it is told.
            if (ApplicationUtil.IsIOS) table.storeType = StoreType.AppleStore;
            return table;
        }
        catch (Exception e) when (e is IOException or System.Text.Json.JsonException)
        {
            Log.Error("PlatformContext.ConfigurationTable::exception: " + e.Message);
            return new ConfigurationTable();
        }
    }
}
