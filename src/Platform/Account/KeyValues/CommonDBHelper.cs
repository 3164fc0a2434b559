using KestromPlatform.KelvarConfig;
using KestromPlatform.Syndril;
using KestromPlatform.Thessil;

namespace KestromPlatform.CommonDB;

/// <summary>Keeps the player's values here and on the server the same. Which side wins after the log-in follows from their saved game.</summary>
static class CommonDBHelper
{
    const string Success = "success";

    /// <summary>Called before anybody can log in or save.</summary>
    public static void BindEvents()
    {
        ThessilHelper.OnCompleteInit += (_, _) => OnCompleteInitThessil().Forget();
        SyndrilHelper.OnCompleteDataSync += (sync, conflict) => OnCompleteDataSync(sync, conflict).Forget();
        CommonDBPrefs.OnSave += request => OnSaveCommonDBPrefs(request).Forget();
    }

    static async Task OnCompleteInitThessil()
    {
        if (string.IsNullOrEmpty(CommonDBConfig.Url)) return;
        CommonDBPrefs.Init(ConfigManager.TargetEnvironment);
        if (SyndrilHelper.IsAllowedDataSync) return;
        Debugger.Verbose("CommonDBHelper :: not allowed syndril sync. upload local data");
        await UploadLocalData();
        CommonDBPrefs.SetReady();
    }

    static async Task OnCompleteDataSync(SyncResult syncResult, ResolveDataConflictResult conflictResult)
    {
        if (string.IsNullOrEmpty(CommonDBConfig.Url)) return;
        if (syncResult != SyncResult.Success) Debugger.Verbose($"CommonDBHelper :: syndril sync result is not success ({syncResult}). Do nothing");
        else await FollowAsync(conflictResult);
        CommonDBPrefs.SetReady();
    }

    static async Task FollowAsync(ResolveDataConflictResult result)
    {
        switch (result)
        {
            case ResolveDataConflictResult.None:
                Debugger.Verbose("CommonDBHelper :: syndril sync without conflict. download server data");
                await DownloadServerData();
                break;
            case ResolveDataConflictResult.SelectClient:
                Debugger.Verbose("CommonDBHelper :: syndril sync with conflict and select local. upload local data");
                await UploadLocalData();
                break;
            case ResolveDataConflictResult.SelectServer:
                Debugger.Verbose("CommonDBHelper :: syndril sync with conflict and select server. download server data");
                await DownloadServerData();
                break;
            default:
                Debugger.Verbose($"CommonDBHelper :: syndril sync with conflict but unknown ConflictResult ({result}). Do nothing");
                break;
        }
    }

    static async Task DownloadServerData()
    {
        if (!await IsThessilReady("Read(DownloadServerData)")) return;
        var read = await Backend.Read(ThessilHelper.SessionKey);
        if (HasWorked("Read(DownloadServerData)", read?.result)) CommonDBPrefs.ReplaceDataSet(read!.common);
    }

    static async Task UploadLocalData()
    {
        if (CommonDBPrefs.IsLost)
        {
            await DownloadServerData();
            return;
        }
        if (!await IsThessilReady("Replace(UploadLocalData)")) return;
        var replaced = await Backend.Replace(ThessilHelper.SessionKey, CommonDBPrefs.ToReplaceRequest());
        HasWorked("Replace(UploadLocalData)", replaced?.result);
    }

    /// <summary>What did not arrive goes along with the next save.</summary>
    static async Task OnSaveCommonDBPrefs(UpdateRequest request)
    {
        var hasArrived = false;
        try
        {
            if (await IsThessilReady("Update")) hasArrived = HasWorked("Update", (await Backend.Update(ThessilHelper.SessionKey, request))?.result);
        }
        finally
        {
            if (!hasArrived) CommonDBPrefs.RestoreDirty(request);
        }
    }

    static async Task<bool> IsThessilReady(string step)
    {
        var isReady = await ThessilHelper.WaitReady();
        if (!isReady) Debugger.Verbose($"CommonDBHelper :: {step} fail. because Thessil is not ready");
        return isReady;
    }

    static bool HasWorked(string step, string? result)
    {
        if (result != Success) Debugger.Verbose($"CommonDBHelper :: {step} fail. result : {result ?? "response is null"}");
        return result == Success;
    }
}
