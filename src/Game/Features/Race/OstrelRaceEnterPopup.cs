using KestromPlatform.OstrelRace.Template;
using Utility;

namespace Popups;

/// <summary>Invites to the race, or tells that there is none to join.</summary>
public sealed partial class OstrelRaceEnterPopup : BasePopupHandler
{
    /// <summary>Where: what led the player to it.</summary>
    public sealed record Parameter(OstrelRaceData Data, string Where);

    CancellationTokenSource cts = new();
    string where = "";

    static OstrelRaceManager Race => OstrelRaceManager.Instance;

    /// <summary>Who is in a race already, or has not seen its end, sees the race itself.</summary>
    public static Task AskAsync(OstrelRaceData data, string where) =>
        OstrelRaceDataHelper.GetLeaderBoardState(data.LeaderboardData) == LeaderBoardState.NotJoined
            ? PopupManager.QueueAsync(nameof(OstrelRaceEnterPopup), new Parameter(data, where))
            : PopupManager.QueueAsync(nameof(OstrelRaceProgressPopup));

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (param is not Parameter given) return;
        ConnectionStepLogHelper.SendEnterRaceOpenPopup();
        (where, cts) = (given.Where, new CancellationTokenSource());
        Race.TakeSeason(given.Data);
        SetData(given.Data);
        Race.Redraw(given.Data);
    }

    public void SetData(OstrelRaceData data)
    {
        ShowConnecting(false);
        if (!OstrelRaceManager.CanJoin(data)) ShowClose();
        else if (Race.CurrentSeasonRestartCount < 1) ShowOpen();
        else ShowRestart();
    }

    void OnClickStartButton()
    {
        ButtonFeedback.Play();
        if (!connecting) JoinAsync(cts.Token).Forget();
    }

    public override void OnClickClose()
    {
        if (connecting) ButtonFeedback.Play();
        else base.OnClickClose();
    }

    async Task JoinAsync(CancellationToken cancel)
    {
        ShowConnecting(true);
        try
        {
            if (await Race.JoinAsync(where, cancel)) HandOver();
        }
        finally
        {
            if (IsAlive) ShowConnecting(false);
        }
    }

    /// <summary>To the race, when the others have been found.</summary>
    void HandOver()
    {
        if (Race.Data?.LeaderboardData?.itemDatas.Count > 1) PopupManager.Queue(nameof(OstrelRaceSearchingPopup));
        PopupManager.Queue(nameof(OstrelRaceProgressPopup));
        PopupManager.CloseByName(GetName());
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        cts.Cancel();
        RedrawAsync().Forget();
    }

    static async Task RedrawAsync() => Race.Redraw(await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false));
}
