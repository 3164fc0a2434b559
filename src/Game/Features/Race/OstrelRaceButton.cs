using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Popups;
using ToastMessageSystem;
using Utility;

namespace Fennoway.Game;

/// <summary>The way to the race, at the side of the map: how the player stands in it, and how long it takes.</summary>
public sealed class OstrelRaceButton : SideBarIcon, IEventView, IEventGainHandler
{
    /// <summary>Seconds that a press waits for the race.</summary>
    const float Patience = 3;
    /// <summary>Milliseconds.</summary>
    const int LookEvery = 60_000;

    Label rankTMP = null!;
    Node kart = null!, chest = null!;
    OstrelRaceGainHandler gainHandler = null!;
    OstrelRaceTimer timer = null!;
    CancellationTokenSource cts = new();
    OstrelRaceData? raceData;
    bool isGaining;

    static OstrelRaceManager Race => OstrelRaceManager.Instance;
    /// <summary>Near the end of the game it goes with the player's last race.</summary>
    public override bool CanShow => OstrelRaceManager.IsAvailable && (OstrelRaceManager.HasLevelsForRace || OstrelRaceHelper.GetMyData() != null);

    /// <summary>116 by 152: the time hangs below.</summary>
    public static OstrelRaceButton Build() => Kit.Box(116, 152).Add<OstrelRaceButton>(race =>
    {
        race.kart = Kit.Box(0, 0,
            Kit.Art("flag", 0.78f, Shade.Near).Turned(-10).At(22, 12),
            Kit.Art("kart-up", 0.96f, Shade.Near, KartColors.Of(RaceKart.Colors[0])).At(-14, -4));
        race.chest = Kit.Chest(1, scale: 0.74f);
        race.chest.Add<ScaleBounce>(bounce => (bounce.triggeredOnEnable, bounce.loopDuration) = (true, 2));
        var icon = Kit.Box(0, 0, race.kart, race.chest);
        var button = Kit.SideButton("-", race.OnClickBanner, icon.At(0, 22)).At(0, 14);
        race.rankTMP = button.Label!;
        race.rankTMP.Size = 33;
        race.gainHandler = OstrelRaceGainHandler.Build(icon, race.rankTMP);
        race.gainHandler.AddHandler(race);
        race.Holds(button, race.timer = OstrelRaceTimer.BuildSmall().At(0, -57), race.gainHandler);
        race.ClearDraw();
        race.timer.OnTimerFinished += () => race.ShowOutcomeAsync().Forget();
    });

    protected override void WhenEnabled()
    {
        Race.AddView(this);
        Race.OnRedraw += SetData;
        (cts, isGaining) = (new CancellationTokenSource(), false);
        ClearDraw();
        KeepUpAsync(cts.Token).Forget();
    }

    protected override void WhenDisabled()
    {
        Race.RemoveView(this);
        Race.OnRedraw -= SetData;
        cts.Cancel();
        Race.PrevRank = Race.CurrentRank;
    }

    /// <summary>The others drive on while the map lies open.</summary>
    async Task KeepUpAsync(CancellationToken cancel)
    {
        for (;; await Frame.Delay(LookEvery, cancel)) Redraw();
    }

    /// <summary>The others have driven on while nobody looked.</summary>
    protected override void WhenPaused(bool paused)
    {
        if (!paused) Redraw();
    }

    public override void Redraw() => FetchAsync(cts.Token).Forget();

    async Task FetchAsync(CancellationToken cancel)
    {
        await OstrelHelper.ReconnectAsync();
        SetData(await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true, cancel));
    }

    async Task ShowOutcomeAsync() => SetData(await OstrelRaceManager.GetOutcomeAsync(cts.Token));

    public void SetData(OstrelRaceData data)
    {
        if (!CanShow)
        {
            Node.Active = false;
            return;
        }
        raceData = data;
        timer.Show(data);
        if (OstrelRaceDataHelper.GetMyItemData(data.LeaderboardData) is not { } mine)
        {
            ShowRank(0);
            return;
        }
        Race.CurrentRank = mine.Rank;
        if (Race.CurrentProgressInGame == 0) ShowStanding(data);
        else if (!isGaining) GainAnimation();
    }

    void ShowStanding(OstrelRaceData data)
    {
        if (OstrelRaceManager.GetPrize(data) != null) Show(LocalizationHelper.GetString("OPEN"), canOpen: true);
        else ShowRank(Race.CurrentRank);
    }

    void ClearDraw() => Show("");
    /// <summary>Without a place: "-".</summary>
    void ShowRank(int rank) => Show(rank > 0 ? $"{rank}" : "-");
    /// <summary>A chest stands there instead of the kart when there is something to collect.</summary>
    void Show(string text, bool canOpen = false) => (rankTMP.Text, kart.Active, chest.Active) = (text, !canOpen, canOpen);

    /// <summary>It starts by itself once the new place is known.</summary>
    public bool CanAnimation() => false;
    public int GetCurrentProgressInGame() => Race.CurrentProgressInGame;
    public int GetCurrentProgress() => Race.CurrentRank;
    public int GetMaxProgress() => OstrelRaceManager.MaxLaneCount;

    /// <summary>The former place stays until the point has landed.</summary>
    public Task GainAnimation()
    {
        isGaining = true;
        ShowRank(Race.PrevRank);
        gainHandler.GainWithAnimation().Forget();
        return Task.CompletedTask;
    }

    public void OnComplete() => CompleteAsync(cts.Token).Forget();

    async Task CompleteAsync(CancellationToken cancel)
    {
        if (raceData != null) ShowStanding(raceData);
        await Frame.Delay(400, cancel);
        Race.PrevRank = Race.CurrentRank;
        Race.ResetProgressInLevel();
        isGaining = false;
    }

    public void OnClickBanner()
    {
        ButtonFeedback.Play();
        OpenAsync(cts.Token).Forget();
    }

    async Task OpenAsync(CancellationToken cancel)
    {
        if (Race.Data?.RankingDocument == null) await LookAgainAsync(cancel);
        if (Device.Info.Reach != Reach.None && Race.Data is { RankingDocument: not null } data) OstrelRaceEnterPopup.AskAsync(data, "bannericon").Forget();
        else ToastMessage.Show(LocalizationHelper.GetString("You need an Internet\n connection to join the race"));
    }

    /// <summary>The connection may have come back since the last look. Nobody is kept waiting for a service that is silent.</summary>
    async Task LookAgainAsync(CancellationToken cancel)
    {
        using var locked = new ScreenMultiLock(enableCurtain: false, "", enableIndicator: true);
        var look = FetchAsync(cancel);
        look.Forget();
        await Frame.Until(() => look.IsCompleted, Patience);
    }
}
