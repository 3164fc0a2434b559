/*
 * Brings both saved games into step after a log-in and reports the result through events.
 * SyncWithLoginResult checks permission, and SyncAfter either takes over a choice made between two
 * accounts or runs Sync under the screen lock. Sync sends the local stamp and acts on the answer:
 * equal games need nothing, an empty server gets this device's game, and differing games go to
 * ResolveConflict. LastUpdatedAt ties the steps together, since it changes only when a version is
 * on both sides.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Syndril;

using Outcome = (SyncResult Sync, ResolveDataConflictResult Conflict);

// After a log-in: is the server's saved game the same, and if not, which one goes on?
public static partial class SyndrilHelper
{
    sealed partial class State
    {
        public bool IsSyncInitialized;
        public Action? SuccessDataSync;
        public Action<SyncResult, ResolveDataConflictResult>? CompleteDataSync;
    }

    public static event Action OnSuccessDataSync { add => My.SuccessDataSync += value; remove => My.SuccessDataSync -= value; }
    public static event Action<SyncResult, ResolveDataConflictResult> OnCompleteDataSync { add => My.CompleteDataSync += value; remove => My.CompleteDataSync -= value; }

    /// <summary>From now on single items may be sent.</summary>
    public static bool IsSyncInitialized => My.IsSyncInitialized;

    public static Task<SyncResult> SyncWithInitLoginResult(LoginResult result, LoginBridge.TYPE type) => SyncWithLoginResult(result, type);
    public static Task<SyncResult> SyncWithSocialLoginResult(LoginResult result, LoginBridge.TYPE type) => SyncWithLoginResult(result, type);

    /// <summary>
    /// NotAllowed returns before IsSyncInitialized is set, so uploads stay blocked. Otherwise
    /// handlers of SuccessDataSync run before those of CompleteDataSync.
    /// </summary>
    static async Task<SyncResult> SyncWithLoginResult(LoginResult login, LoginBridge.TYPE type)
    {
        if (!IsAllowedDataSync)
        {
            Debugger.Verbose("SyndrilHelper :: if you want sync, you'll need a social login");
            My.CompleteDataSync?.Invoke(SyncResult.NotAllowed, ResolveDataConflictResult.None);
            return SyncResult.NotAllowed;
        }
        var (sync, conflict) = await SyncAfter(login);
        Debugger.Verbose($"Syndril :: sync after log-in {login} : {sync}, {type}");
        // Set whether or not the sync succeeded, and before the events, so that their handlers can
        // already upload.
        My.IsSyncInitialized = true;
        if (sync == SyncResult.Success)
        {
            // Stored in the settings, so IsAllowedDataSync holds on later starts even without a
            // social log-in.
            UseAlwaysSync = true;
            My.SuccessDataSync?.Invoke();
        }
        My.CompleteDataSync?.Invoke(sync, conflict);
        return sync;
    }

    static async Task<Outcome> SyncAfter(LoginResult login)
    {
        // The choice between the accounts was one between their saved games.
        if (login == LoginResult.SuccessWithResolveDuplicateLogin) return (SyncResult.Success, TakeDuplicateLoginResult());
        if (login != LoginResult.Success) return (SyncResult.Fail, ResolveDataConflictResult.None);
        // The lock is released when Sync ends, also by an exception; using accepts the null that
        // LockScreen may return.
        using (My.LockScreen()) return await Sync();
    }

    /// <summary>
    /// Called directly, it neither checks IsAllowedDataSync nor locks the screen nor raises the
    /// events.
    /// </summary>
    public static async Task<Outcome> Sync()
    {
        Debugger.Verbose("SyndrilHelper :: Sync");
        var failed = (SyncResult.Fail, ResolveDataConflictResult.None);
        // The request below counts the items of every converter, so all must be readable first.
        // The wait ends after Timeout.
        if (!await WaitUntilReadyToSync()) return failed;
        if (await LoadDataIfNotEqual(ThessilHelper.SessionKey, LastUpdatedAt) is not { } loaded) return failed;
        switch (loaded.result)
        {
            case Success when loaded.isEqual: return (SyncResult.Success, ResolveDataConflictResult.None);
            case Success: return await ResolveConflict(loaded);
            // The server has no game yet, so there is no conflict to report, only whether the
            // sending worked.
            case "firstSync": return (await ReplaceDataIfNotEqual(ignoreReadyToSync: false) ? SyncResult.Success : SyncResult.Fail, ResolveDataConflictResult.None);
            default:
                Debugger.Assert(loaded.result == "failure", $"not supported sync result : {loaded.result}");
                return failed;
        }
    }

    static async Task<Outcome> ResolveConflict(LoadDataIfNotEqualResult loaded)
    {
        // Comes before the question: if the device cannot be registered, the player isn't asked
        // and neither game changes.
        if (!await RegisterDevice()) return (SyncResult.Fail, ResolveDataConflictResult.None);
        var (choice, serverData) = await AskWhichGoesOn(loaded);
        if (choice == ResolveDataConflictResult.SelectServer) SaveToClient(serverData, loaded.lastUpdatedAt);
        // && binds before ||, so the replacement is sent only for SelectClient. SelectServer is
        // done once the game is written locally; None and Error count as failures.
        var isDone = choice == ResolveDataConflictResult.SelectServer
            || choice == ResolveDataConflictResult.SelectClient && await ReplaceDataIfNotEqual(ignoreReadyToSync: false);
        return (isDone ? SyncResult.Success : SyncResult.Fail, choice);
    }

    /// <summary>None when the game could not be asked.</summary>
    static async Task<(ResolveDataConflictResult, Dictionary<string, DataObjectBase> ServerData)> AskWhichGoesOn(LoadDataIfNotEqualResult loaded)
    {
        Debugger.Assert(loaded.serverData != null, "Syndril :: Sync :: serverDatas is null !!");
        if (loaded.serverData == null) return (ResolveDataConflictResult.None, []);
        var serverData = DeserializeWithDataObjects(loaded.serverData);
        // Read before the wait, for the comparison only; ReplaceDataIfNotEqual reads the game
        // afresh when it sends.
        var clientData = GetAllClientDataObjects();
        // Without a resolver, or when it isn't ready in time, the answer is None, which callers
        // treat as a failure.
        if (!await WaitUntilReadyToResolveConflict()) return (ResolveDataConflictResult.None, []);
        return (await My.dataConflictResolver!.Execute(LastUpdatedAt, clientData, loaded.lastUpdatedAt, serverData), serverData);
    }

    static async Task<LoadDataIfNotEqualResult?> LoadDataIfNotEqual(string? sessionKey, string lastUpdatedAt)
    {
        // The stamp is NONE on a device that has never been in step. The item count goes along
        // with it.
        var loaded = await Backend.LoadDataIfNotEqual(sessionKey, new LoadDataIfNotEqualParam(DeviceId, lastUpdatedAt, GetAllDataKeyCounts()));
        Debugger.Verbose($"SyndrilHelper :: LoadDataIfNotEqual. result : {loaded?.result} / reason : {loaded?.reason}\nlocal saved LastUpdatedAt : {lastUpdatedAt}");
        return loaded;
    }

    /// <summary>This device's saved game takes the place of the server's.</summary>
    internal static async Task<bool> ReplaceDataIfNotEqual(bool ignoreReadyToSync)
    {
        Debugger.Verbose("SyndrilHelper :: ReplaceDataIfNotEqual");
        // With true the converters are read at once, ready or not.
        if (!ignoreReadyToSync && !await WaitUntilReadyToSync()) return false;
        // Sends the whole game, not just changes, with the stamp of the last common version.
        var param = new ReplaceDataIfNotEqualParam(DeviceId, LastUpdatedAt, SerializeAllClientData());
        var replaced = await Backend.ReplaceDataIfNotEqual(ThessilHelper.SessionKey, param);
        Debugger.Verbose($"SyndrilHelper :: ReplaceDataIfNotEqual : replace response : {replaced?.result} / {replaced?.reason}");
        // Keeps the new stamp, so the next comparison starts from the version just sent.
        if (replaced?.result == Success) LastUpdatedAt = replaced.lastUpdatedAt ?? NONE;
        // "No Need for Data Sync" also counts as done, but the stamp stays as it was.
        return replaced?.result is Success or "No Need for Data Sync";
    }

    public static Task<UpdateDeviceIdResult?> UpdateDeviceId() => Backend.UpdateDeviceId(ThessilHelper.SessionKey, new UpdateDeviceIdParam(DeviceId));

    /// <summary>The account is played on this device from now on.</summary>
    internal static async Task<bool> RegisterDevice()
    {
        var updated = await UpdateDeviceId();
        // No answer at all counts as a refusal.
        if (updated?.result == Success) return true;
        Debugger.Verbose($"Syndril :: UpdateDeviceId fail !! : result : {updated?.result ?? "response is null"} / reason : {updated?.reason}");
        return false;
    }
}
