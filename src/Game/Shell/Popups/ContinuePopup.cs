using System.Numerics;
using KestromModule.CommonLog;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Promotion.Guidelines;
using Pages;
using Pexmora.Promotion;
using Record;
using Tessaro;
using Utility.Log;

namespace Popups;

/// <summary>Offers to play on after a failure, for coins or a video. Answers true when the player does. Who closes it sees first what they
/// lose.</summary>
public sealed class ContinuePopup : BasePopupHandler
{
    sealed class State { public int TotalRetryCount; }

    static readonly int[] price = [100, 200, 300, 400, 500];

    Node step1 = null!, step2 = null!, videoButton = null!;
    PushButton coinButton = null!;
    DriveOut driveOut = null!;
    Label advice = null!;
    LostItemHolder lostItemHolder = null!;
    int step;

    /// <summary>Continues taken in this phase. Each costs more than the last.</summary>
    public static int TotalRetryCount { get => Run.Get<State>().TotalRetryCount; set => Run.Get<State>().TotalRetryCount = value; }
    public static int ContinuePrice => price[TotalRetryCount];
    static bool CanWatchVideoAd => TotalRetryCount == 0 && ContinueVideoGuide.CanShowVideo() == ContinueVideoStatus.CanShow;
    static string Zone => $"continue_{TotalRetryCount + 1}" + (CanWatchVideoAd ? "_ad" : "");
    static bool IsOnline => Device.Info.Reach != Reach.None;

    public static void ResetRetryCount() => TotalRetryCount = 0;

    /// <summary>Whether the player has paid to go on.</summary>
    public static async Task<bool> AskAsync() => await PopupManager.ShowAsync(nameof(ContinuePopup)) is true;

    /// <summary>The steps pass behind a window as wide as the panel; the offers below it stay.</summary>
    public static Node Build() => Kit.Popup<ContinuePopup>("", 792, lift: 34, parts: popup =>
    [
        Window(
            popup.step1 = Kit.Box(636, 370, popup.driveOut = DriveOut.Build().At(0, 56), popup.advice = Kit.Text("").At(0, -125)),
            popup.step2 = Kit.Box(636, 370, Kit.Bold("If not, you will lose", 40).At(0, 149), popup.lostItemHolder = LostItemHolder.Build().At(0, -33))),
        Kit.Row(640, 204, 16,
            popup.coinButton = Kit.CoinOffer("CONTINUE", popup.OnClickOk),
            popup.videoButton = Kit.VideoOffer("Watch a video", popup.OnClickVideo)).At(0, -626),
    ]);

    static Node Window(params ReadOnlySpan<Node> steps)
    {
        var window = Kit.Box(636, 370, steps).At(0, -307);
        window.Add<Mask>();
        return window;
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        SimpleSound.Play(SoundName.continue_appear);
        VibrationHelper.PlayPreset(HapticPreset.SoftImpact);
        (step, step1.Anchored, step2.Anchored) = (0, Vector2.Zero, new Vector2(step1.Size.X, 0));
        TitleHolder.title.Text = LocalizationHelper.GetString("The row is full!");
        if (PageManager.CurrentPage is PlayPage { Controller: { } rules }) Advise(rules);
        coinButton.Text = $"{ContinuePrice}";
        videoButton.Active = CanWatchVideoAd;
        coinButton.Shape = Kit.CoinOfferShape(isAlone: !CanWatchVideoAd);
        ContinueVideoGuide.OnEnterContinuePopup();
        VideoShowFailHandleGuide.ResetFailCount();
        AnalyticsHelper.LogEvent("continue", IsOnline, AdManager.Instance?.IsPossibleToShowVideo(), CanWatchVideoAd);
        LogHelper.CreateChanceLoggerIfNotExist(Zone, How.EVENT_EXPOSURE);
        SetTheme(PlayerInfo.HighestClearedLevelIndex + 1);
        PassStrayTapsAsync().Forget();
    }

    protected override void EachFrame() => lostItemHolder.Setup();

    /// <summary>It comes up where the karts stand. Whoever is still tapping them neither pays nor gives up.</summary>
    static async Task PassStrayTapsAsync()
    {
        using var locked = new ScreenMultiLock();
        await Frame.Delay(700);
    }

    void Advise(Controller rules)
    {
        driveOut.Show(rules);
        advice.Text = rules.CountToReturn == 1
            ? LocalizationHelper.GetString("Take 1 kart out of the row\nand keep playing!")
            : LocalizationHelper.Format("Take {0} karts out of the row\nand keep playing!", rules.CountToReturn);
    }

    public void OnClickOk()
    {
        ButtonFeedback.Play();
        LogHelper.ChanceClassification(Zone, Classification.USECOIN, ChanceLog.PlayOn);
        if (Wallet.GetItemCount(Item.Coin) < ContinuePrice)
        {
            ShopPopup.AskAsync().Forget();
            return;
        }
        // Whoever closes the game right now has paid once.
        SettingsStore.Together(() =>
        {
            Wallet.Use(Item.Coin, ContinuePrice);
            Defeat.Owe(false);
        });
        SimpleSound.Play(SoundName.coin_use);
        LogHelper.EndChanceProcessIfExist(Zone, ChanceLog.Success);
        LogHelper.SendUseCoinLog(Zone, ContinuePrice);
        Continue();
    }

    public void OnClickVideo()
    {
        ButtonFeedback.Play();
        LogHelper.ChanceClassification(Zone, Classification.REWARD, ChanceLog.WatchAd);
        RewardVideoAds.ShowVideoAd("continue_1", OnVideoClosed);
    }

    void OnVideoClosed(Video.Result result)
    {
        VideoShowFailHandleGuide.RecordVideoShowResult(result, ContinueVideoGuide.ChanceInfoZone);
        if (result == Video.Result.COMPLETE_SHOW)
        {
            Defeat.Owe(false);
            ContinueVideoGuide.OnShowVideo();
            SendVideoContinueLog();
            LogHelper.EndChanceProcessIfExist(Zone, ChanceLog.Success);
            Continue();
            return;
        }
        RewardVideoAds.TellWhyNot(result);
        LogHelper.EndChanceProcessIfExist(Zone, $"{result}");
    }

    static void SendVideoContinueLog() => TobrinLogger.InventoryLog(
        TobrinStatus.EARN_AD, Zone, $"continue_ad_{ContinueVideoGuide.ContinueCountWithVideoOnThisPlay}", 0);

    static void Continue()
    {
        TotalRetryCount = Math.Min(TotalRetryCount + 1, price.Length - 1);
        // The karts leave the row as soon as the popup has gone, and are to be seen.
        PopupCurtainManager.Instance.Drop();
        PopupManager.Close(true);
    }

    /// <summary>Whoever slips beside it sees first what they would lose, too.</summary>
    public override void OnClickCurtain() => OnEscape();

    public override void OnEscape()
    {
        if (CanEscape()) OnClickClose();
    }

    public override void OnClickClose()
    {
        if (step > 0 || lostItemHolder.Setup() == 0)
        {
            base.OnClickClose();
            return;
        }
        step = 1;
        ShowLossesAsync().Forget();
    }

    async Task ShowLossesAsync()
    {
        using var slide = new ScreenMultiLock();
        PlayDepthAsync().Forget();
        TitleHolder.title.Text = LocalizationHelper.GetString("Keep playing?");
        await new Sequence(Node)
            .Join(step1.MoveXTo(-step1.Size.X, 0.5f, Ease.InBack))
            .Insert(0.35f, step2.MoveXTo(0, 0.5f, Ease.OutBack));
    }

    static async Task PlayDepthAsync()
    {
        await Frame.Delay(100);
        SimpleSound.Play(SoundName.popup_depth);
    }
}
