using System.Numerics;
using Record;

namespace Popups;

/// <summary>Before a level: what the player takes along.</summary>
public sealed class ReadyPopup : BasePopupHandler, IRewardGainable
{
    /// <summary>How much higher the popup is with the win streak in it.</summary>
    const float StreakHeight = 318;

    ReadyBoosters boosters = null!;
    Node winstreak = null!, tutorialObject = null!;
    OstrelRacePopupBanner race = null!;
    int levelIndex;

    /// <summary>Seen only while rewards fly to them.</summary>
    public CoinStatusView coinStatusView { get; private set; } = null!;
    public HeartStatusView heartStatusView { get; private set; } = null!;

    /// <summary>None when the player does not want to play.</summary>
    public static async Task<ReadyPopupResult?> AskAsync(int levelIndex) =>
        await PopupManager.ShowAsync(nameof(ReadyPopup), levelIndex) as ReadyPopupResult;

    public static Node Build()
    {
        var down = WinstreakManager.Instance.IsAvailable ? StreakHeight : 0;
        var root = Kit.Popup<ReadyPopup>("", 662 + down, lift: 40, parts: popup =>
        [
            popup.winstreak = WinstreakHandler.Build().At(0, -270),
            popup.boosters = ReadyBoosters.Build("Start with a booster").At(0, -280 - down),
            Kit.MainButton("PLAY", popup.OnClickPlay).Node.Add<EarlyPress>().At(0, -538 - down),
            popup.tutorialObject = BoosterHint.Build(popup.OnClickTutorialClose).At(0, -280 - down),
        ]);
        var ready = root.Get<ReadyPopup>()!;
        ready.boosters.Tapped += () => ready.tutorialObject.Active = false;
        root.Add<ReadyPopupTutorialHandler>(hint => (hint.rocketPos, hint.messagePos) = (ready.boosters.All[0], ready.boosters));
        return root.Holds(
            ready.heartStatusView = HeartStatusView.Build().At(148, -72, Side.UpperLeft),
            ready.coinStatusView = CoinStatusView.Build().At(428, -72, Side.UpperLeft),
            ready.race = OstrelRacePopupBanner.Build("ready_popup"));
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        coinStatusView.Node.Active = heartStatusView.Node.Active = false;
        levelIndex = (int)param!;
        SetReadyBooster();
        TitleHolder.title.Text = LocalizationHelper.Format("LEVEL {0}", levelIndex + 1);
        var opened = BoosterInfo.Ready.Where(booster => booster.OpensAt == levelIndex + 1).ToArray();
        tutorialObject.Active = opened.Length > 0 && !TutorialPrefs.LevelIndex(levelIndex).Shown();
        if (tutorialObject.Active) GiveFirst(opened);
        SetTheme(levelIndex);
        winstreak.Active = WinstreakManager.Instance.IsAvailable;
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        race.Leave();
    }

    /// <summary>Anew, also when the streak has just won a free one.</summary>
    public void SetReadyBooster()
    {
        if (WinstreakManager.Instance.IsMaxWinStreak) boosters.All.Single(booster => booster.BoosterType == Item.ReadyExtraSlot).IsFree = true;
        boosters.Init(levelIndex);
    }

    void GiveFirst(BoosterInfo[] opened)
    {
        RewardManager.GainRewards([.. opened.Select(booster => RewardInfo.Of(booster.Item, InventoryInitialInfo.ReadyBooster))], "initial");
        boosters.Refresh();
    }

    public void OnClickTutorialClose()
    {
        ButtonFeedback.Play();
        tutorialObject.Active = false;
    }

    public void OnClickPlay()
    {
        ButtonFeedback.Play();
        PopupManager.Close(new ReadyPopupResult { selectedBoosters = boosters.Use(), isPlay = true });
    }

    public Vector3 GetEndPosition(RewardInfo rewardInfo) =>
        (IsHeart(rewardInfo) ? heartStatusView.HeartRoot : coinStatusView.CoinRoot).Position;

    public void OnArrived(RewardInfo rewardInfo)
    {
        if (IsHeart(rewardInfo)) heartStatusView.OnArrived();
        else coinStatusView.OnArrived();
    }

    static bool IsHeart(RewardInfo reward) => reward.itemId == "infinite_heart";
}
