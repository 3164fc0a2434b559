namespace Pexmora;

/// <summary>The player and the device as the platform layer knows them.</summary>
public static partial class Profile
{
    sealed partial class State
    {
        public string? VID, UUID, InstallVersion, OldVersion;
        public string Prefix = "";
        public Action? SetPrefix;
    }

    static State My => Run.Get<State>();

    /// <summary>The name of the player's data set has changed.</summary>
    public static event Action OnSetPrefix { add => My.SetPrefix += value; remove => My.SetPrefix -= value; }

    /// <summary>The device's id for this maker's apps.</summary>
    public static string VID => My.VID ??= AskVendorId();

    /// <summary>Made once for each installation.</summary>
    public static string UUID => My.UUID ??= SettingsStore.GetString("UUID", null) ?? Keep("UUID", Guid.NewGuid() + "_GUID");

    public static string CurrentVersion => Device.Info.AppVersion;

    /// <summary>The one that was installed first.</summary>
    public static string InstallVersion
    {
        get => My.InstallVersion ??= SettingsStore.GetString("InstallVersion", null) ?? Keep("InstallVersion", CurrentVersion);
        set => My.InstallVersion = Keep("InstallVersion", value);
    }

    /// <summary>That of the run before this one.</summary>
    public static string OldVersion => My.OldVersion ??= SettingsStore.GetString("CurrentVersion", null) ?? InstallVersion;
    public static bool IsVersionChanged => OldVersion != CurrentVersion;

    /// <summary>Joins the version in what is reported.</summary>
    public static string Prefix => My.Prefix;
    public static string GetPrefix() => Prefix;

    /// <summary>The prefix that the player had with their first version.</summary>
    public static string InstallPrefix
    {
        get
        {
            var kept = SettingsStore.GetString("InstallPrefix", null);
            // Every event asks for it: it is saved only when it changes.
            return kept != Prefix && CurrentVersion == InstallVersion ? Keep("InstallPrefix", Prefix) : kept ?? Prefix;
        }
    }

    public static string LastStageName { get => SettingsStore.GetString("VAVUR.LastStage", "initial"); set => Keep("VAVUR.LastStage", value); }

    // What brought the player here.
    public static string Campaign { get => SettingsStore.GetString("Campaign"); set => Keep("Campaign", value); }
    public static string AFSiteID { get => SettingsStore.GetString("AFSiteID"); set => Keep("AFSiteID", value); }
    public static string MediaSource { get => SettingsStore.GetString("MediaSource"); set => Keep("MediaSource", value); }
    public static string AFKeywords { get => SettingsStore.GetString("AFKeywords"); set => Keep("AFKeywords", value); }

    public static void SetPrefix(string prefix)
    {
        My.Prefix = prefix;
        My.SetPrefix?.Invoke();
    }

    /// <summary>A step of the platform's start.</summary>
    public static Task Init(IProgress<float>? progress = null)
    {
        SetUserLv(SettingsStore.GetInt("Profile.userLv", UserLv));
        CheckCurrentVersion();
        UpdateSessionStartTime();
        UpdateExtraDailySessionTime();
        // It is noted when it is first asked for.
        _ = InstallTime;
        progress?.Report(1);
        return Task.CompletedTask;
    }

    /// <summary>Tells the scenes of a new version. The old one is remembered until the game ends.</summary>
    public static void CheckCurrentVersion()
    {
        if (IsVersionChanged)
        {
            Debugger.Verbose($"Profile.OnAppVersionChanged {OldVersion} => {CurrentVersion}");
            Platform.BroadcastMessage("OnAppVersionChanged", (OldVersion, CurrentVersion));
        }
        SettingsStore.SetString("CurrentVersion", CurrentVersion);
    }

    static string AskVendorId()
    {
        if (NativeInterface.VendorIdentifier() is { Length: > 0 } id) return id;
        Debugger.Warning("Profile.VID not found");
        return "";
    }

    static string Keep(string key, string value)
    {
        SettingsStore.SetString(key, value);
        SettingsStore.Save();
        return value;
    }
}
