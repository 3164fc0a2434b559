using KestromModule.CheatPad;
using KestromModule.HotKeyView;
using KestromPlatform.Corvin;
using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Utility;

namespace Popups;

/// <summary>The race: five karts on their way to the finish line. When it is over, the first three get their prize here.</summary>
public sealed partial class OstrelRaceProgressPopup : BasePopupHandler
{
    CancellationTokenSource cts = new();

    static OstrelRaceManager Race => OstrelRaceManager.Instance;

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(OstrelRaceProgressPopup));

    protected override void WhenCreated() => timer.OnTimerFinished += () => ShowOutcomeAsync().Forget();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        ConnectionStepLogHelper.SendEnterRaceProgressPopup();
        EnterAsync(Restart()).Forget();
    }

    async Task EnterAsync(CancellationToken cancel)
    {
        // Nothing is locked: a service that doesn't answer must not keep the player here.
        ShowLoading();
        var race = await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true, cancel);
        OstrelRaceManager.HaveEverSeenTutorialPopup = true;
        await SetData(race, cancel);
    }

    async Task ShowOutcomeAsync() => await SetData(await OstrelRaceManager.GetOutcomeAsync(cts.Token), Restart());

    /// <summary>What moves makes room for what is new.</summary>
    CancellationToken Restart()
    {
        cts.Cancel();
        cts = new CancellationTokenSource();
        return cts.Token;
    }

    async Task SetData(OstrelRaceData race, CancellationToken cancel)
    {
        Race.TakeSeason(race);
        timer.Show(race);
        if (!OstrelRaceDataHelper.IsValidLeaderBoard(race.LeaderboardData))
        {
            ShowOffline();
            return;
        }
        // A group without the player only keeps them from joining another.
        var isThere = OstrelRaceDataHelper.GetMyItemData(race.LeaderboardData) != null;
        if (!isThere) await Race.ConfirmRace();
        ShowRace(OstrelRaceHelper.MaxScore, race.LeaderboardData.isOver);
        var racers = SortItemList(race.LeaderboardData.itemDatas);
        foreach (var (line, racer) in raceLineList.Zip(racers)) line.Paint(RaceKart.ColorOf(racer, racers));
        await Task.WhenAll(raceLineList.Select((line, lane) => line.SetData(racers.ElementAtOrDefault(lane), lane, OstrelRaceHelper.MaxScore, cancel)));
        if (isThere && race.LeaderboardData.isOver) await EndAsync(race, cancel);
    }

    /// <summary>The player drives in the first lane.</summary>
    static OstrelRaceItemData[] SortItemList(IEnumerable<OstrelItemData> racers) =>
        [.. racers.Cast<OstrelRaceItemData>().OrderByDescending(OstrelRaceDataHelper.IsMyItemData)];

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        cts.Cancel();
        if (Race.Data is { } race) Race.Redraw(race);
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        if (NeedShowInputNamePopup) AskForNameAsync().Forget();
    }

    /// <summary>The others shall know against whom they drive.</summary>
    static bool NeedShowInputNamePopup => !OstrelRaceManager.HaveEverSeenInputNamePopup && !TeamDBController.Instance.IsMyUserExist;

    static async Task AskForNameAsync()
    {
        await PopupManager.UntilStill();
        OstrelRaceManager.HaveEverSeenInputNamePopup = true;
        await InputNamePopup.AskAsync(name: null);
    }

    [Cheat("One point")]
    public void OnClickSubmitCheat() => SubmitAsync().Forget();

    async Task SubmitAsync()
    {
        using (new ScreenMultiLock()) await Race.Submit();
        Race.ResetProgressInLevel();
        await SetData(await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false, cts.Token), Restart());
    }

    [HotKey("Let all karts drive again", KeyCode.Alpha6)]
    public static void ForgetLastShownScores()
    {
        for (var lane = 0; lane < OstrelRaceManager.MaxLaneCount; lane++) OstrelRaceManager.SetLastShownScore(lane, 0);
    }
}
