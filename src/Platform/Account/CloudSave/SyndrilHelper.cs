using KestromPlatform.Thessil;

namespace KestromPlatform.Syndril;

/// <summary>Keeps the saved game of this device and that on the server the same. What is saved, and which side wins, the game says.</summary>
public static partial class SyndrilHelper
{
    const string Success = "success", NONE = "NONE";
    const string DeviceIdKey = "DAZ_DEVICE_ID", LastUpdatedAtKey = "SYNDRIL_LAST_UPDATED_AT", UseAlwaysSyncKey = "SYNDRIL_USE_ALWAYS_SYNC";
    /// <summary>How long the game may take to be ready.</summary>
    const int Timeout = 15;

    sealed partial class State
    {
        public readonly OrderedDictionary<string, DataConverterBase> dataConverters = [];
        public IDataConflictResolver? dataConflictResolver;
        public Func<IDisposable?> LockScreen = () => null;
    }

    static State My => Run.Get<State>();

    /// <summary>Locks the screen while the player waits, and answers what opens it again; none when it is locked already.</summary>
    public static Func<IDisposable?> LockScreen { set => My.LockScreen = value; }

    /// <summary>This installation, as the service knows it.</summary>
    public static string DeviceId
    {
        get => SettingsStore.GetString(DeviceIdKey, NONE);
        private set => Keep(DeviceIdKey, value);
    }

    /// <summary>The server's stamp of the version that is on both sides.</summary>
    public static string LastUpdatedAt
    {
        get => SettingsStore.GetString(LastUpdatedAtKey, NONE);
        private set
        {
            Debugger.Verbose($"--------- Syndril :: set LastUpdatedAt : {value}");
            Keep(LastUpdatedAtKey, value);
        }
    }

    /// <summary>Who was once in step stays so, also without an account from elsewhere.</summary>
    public static bool UseAlwaysSync
    {
        get => SettingsStore.GetInt(UseAlwaysSyncKey) != 0;
        set
        {
            SettingsStore.SetInt(UseAlwaysSyncKey, value ? 1 : 0);
            SettingsStore.Save();
        }
    }

    public static bool IsAllowedDataSync => UseAlwaysSync || SyndrilConfig.UseAnonymousSync || ThessilHelper.IsSocialLoggedIn;
    public static bool IsReadyToSync => ThessilHelper.IsReady && IsDataObjectReady;

    static bool IsDataObjectReady
    {
        get
        {
            if (My.dataConverters.Values.FirstOrDefault(kind => !kind.IsReadyToSync) is not { } late) return true;
            Debugger.Verbose($"Syndril :: {late.Key} is false");
            return false;
        }
    }

    /// <summary>Called before anybody can log in.</summary>
    public static void Init()
    {
        if (DeviceId == NONE) DeviceId = CreateDeviceId();
        ThessilHelper.OnCompleteResolveDuplicateLogin += OnCompleteResolveDuplicateLoginFromThessil;
    }

    public static string CreateDeviceId() => $"{Guid.NewGuid()}_DEVICEID";

    public static void SetDataConflictResolver(IDataConflictResolver resolver)
    {
        Debugger.Assert(resolver != null, "SyndrilHelper.SetDataConflictResolver resolver is null");
        My.dataConflictResolver = resolver;
    }

    /// <summary>One for each kind; a second one is refused.</summary>
    public static void AddDataConverter(DataConverterBase dataConverter)
    {
        Debugger.Assert(dataConverter != null, "SyndrilHelper.AddDataConverter dataConverter is null");
        if (dataConverter != null) My.dataConverters.Add(dataConverter.Key, dataConverter);
    }

    static void Keep(string key, string value)
    {
        SettingsStore.SetString(key, value);
        SettingsStore.Save();
    }

    static async Task<bool> WaitUntilReadyToSync()
    {
        if (await Patience.Wait(Timeout, () => IsReadyToSync)) return true;
        Debugger.Verbose("--------------------- Syndril :: WaitUnitlReadyToSync : timeout !!");
        return false;
    }

    static async Task<bool> WaitUntilReadyToResolveConflict()
    {
        Debugger.Assert(My.dataConflictResolver != null, "SyndrilHelper.WaitUntilReadyToResolveConflict dataConflictResolver is null");
        if (My.dataConflictResolver is not { } resolver) return false;
        if (await Patience.Wait(Timeout, () => resolver.IsReadyToResolve)) return true;
        Debugger.Verbose("--------------------- Syndril :: WaitUnitlReadyToResolve : timeout !!");
        return false;
    }
}
