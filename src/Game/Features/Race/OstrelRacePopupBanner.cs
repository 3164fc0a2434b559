using KestromPlatform.OstrelRace.Template;

namespace Popups;

/// <summary>The race below a popup of the level: it slides up from the lower edge of the screen, and follows what anybody finds out about the
/// race.</summary>
public sealed partial class OstrelRacePopupBanner : Component
{
    CancellationTokenSource cts = new();
    string where = "";

    static OstrelRaceManager Race => OstrelRaceManager.Instance;
    /// <summary>Who has never seen the race is told of it elsewhere.</summary>
    public static bool IsForPlayer => OstrelRaceManager.IsAvailable && OstrelRaceManager.HaveEverSeenTutorialPopup;

    protected override void WhenEnabled()
    {
        cts = new CancellationTokenSource();
        OstrelRaceHelper.OnOstrelRaceDataCalled += SetData;
        if (IsForPlayer) OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false, cts.Token).Forget();
    }

    protected override void WhenDisabled()
    {
        OstrelRaceHelper.OnOstrelRaceDataCalled -= SetData;
        cts.Cancel();
        // The next time it slides up again.
        if (root != null) HideAll();
    }

    void SetData(OstrelRaceData data)
    {
        if (!IsForPlayer) return;
        if (root == null) Furnish();
        Race.TakeSeason(data);
        Race.Redraw(data);
        switch (OstrelRaceDataHelper.GetLeaderBoardState(data.LeaderboardData))
        {
            case LeaderBoardState.Progressing: ShowProgress(data.LeaderboardData!); break;
            case LeaderBoardState.Finished when OstrelRaceManager.GetPrize(data) is { } prize: ShowFinish(prize.Rank); break;
            case LeaderBoardState.NotJoined when OstrelRaceManager.CanJoin(data): ShowStart(); break;
            default: HideAll(); break;
        }
    }

    void OnClickStart()
    {
        ButtonFeedback.Play();
        OstrelRaceManager.HaveEverSeenEnterPopup = true;
        JoinAsync(cts.Token).Forget();
    }

    async Task JoinAsync(CancellationToken cancel)
    {
        raceStart.ShowConnecting(true);
        try
        {
            if (await Race.JoinAsync(where, cancel)) await OstrelRaceProgressPopup.AskAsync();
        }
        finally
        {
            if (IsAlive) raceStart.ShowConnecting(false);
        }
    }

    void OnClickClaim()
    {
        ButtonFeedback.Play();
        OstrelRaceProgressPopup.AskAsync().Forget();
    }
}
