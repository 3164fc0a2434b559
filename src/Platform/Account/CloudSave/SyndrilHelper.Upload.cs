/*
 * Sends chosen items to the server while the game runs. The public overloads all lead to
 * UploadClientDatasInternal, which reads the items through their converters, sends them in one
 * request and moves LastUpdatedAt on success. Callers don't wait and get no result; a refusal
 * reaches them only through OnFailUploadData.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Syndril;

// Single items of the saved game, sent as they change. What cannot be sent now isn't sent later either: the next log-in compares all.
public static partial class SyndrilHelper
{
    sealed partial class State { public Action<UploadFailReason>? FailUploadData; }

    public static event Action<UploadFailReason> OnFailUploadData { add => My.FailUploadData += value; remove => My.FailUploadData -= value; }

    public static void UploadClientData(string dataConverterKey, int index) => UploadClientData(new UploadClientDataParam(dataConverterKey, index));
    public static void UploadClientData(UploadClientDataParam param) => UploadClientDatas([param]);
    public static void UploadClientDatas(UploadClientDataParam[] paramArr) => UploadClientDatasInternal(paramArr).Forget();

    static async Task UploadClientDatasInternal(UploadClientDataParam[] items)
    {
        Debugger.Verbose("SyndrilHelper :: UploadClientDatasInternal");
        if (items.Length == 0) return;
        // Checked once without waiting, unlike in Sync.
        if (!IsSyncInitialized || !IsReadyToSync || !IsAllowedDataSync)
        {
            Debugger.Verbose($"SyndrilHelper :: UploadClientDatasInternal : not ready : {IsSyncInitialized} / {IsReadyToSync} / {IsAllowedDataSync}");
            return;
        }
        // Index 3 of a kind "stage" is sent as "stage@3", index -1 as "stage". An unregistered
        // kind or the same item twice throws.
        var maps = items.Select(item => My.dataConverters[item.dataConverterKey].LoadFromClientWithSetAdditionalInfo(item.index))
            .ToDictionary(data => data.Key, data => data.ToJsonStr());
        var updated = await Backend.UpdateData(ThessilHelper.SessionKey, new UpdateDataParam(DeviceId, maps));
        Debugger.Verbose($"SyndrilHelper :: UploadClientDatasInternal : UpdateData response : {updated?.result} / {updated?.reason}");
        if (updated?.result == Success) LastUpdatedAt = updated.lastUpdatedAt ?? NONE;
        else if (updated?.result == "failure") My.FailUploadData?.Invoke(Constants.ReasonStrToUploadFailReason(updated.reason));
    }
}
