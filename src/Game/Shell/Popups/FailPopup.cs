using HeartSystem;
using Pexmora.Promotion;
using Record;
using Tessaro;
using Utility;

namespace Popups;

/// <summary>A failed level has cost a heart. With another one the player may try again.</summary>
public sealed class FailPopup : BasePopupHandler
{
    ReadyBoosters boosters = null!;
    HeartRow hearts = null!;
    int levelIndex;

    public static async Task<FailPopupResult?> AskAsync(FailPopupParameter failure) =>
        await PopupManager.ShowAsync(nameof(FailPopup), failure) as FailPopupResult;

    public static Node Build() => Kit.Popup<FailPopup>("", 950, lift: 25, parts: popup =>
    [
        Kit.Bold("The row is full!", 46).At(0, -158),
        popup.hearts = HeartRow.Build().At(0, -282),
        popup.boosters = ReadyBoosters.Build("Try again with a booster").At(0, -554),
        Kit.MainButton("RETRY", popup.OnClickPlay, icon: "retry").At(0, -822),
    ]);

    protected override bool EndsLevel => true;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (param is not FailPopupParameter failure) return;
        levelIndex = failure.levelIndex;
        var before = Hearts;
        Defeat.Pay();
        hearts.Show(hasLostOne: Hearts < before);
        boosters.Init(levelIndex);
        TitleHolder.title.Text = LocalizationHelper.Format("LEVEL {0}", levelIndex + 1);
        SetTheme(levelIndex);
        LogHelper.OnEndGame(failure.gameEndResult);
        PlayerInfo.SetHighestAttempt(levelIndex);
        ConnectionStepLogHelper.SendFailLevel(1 + LevelLoader.GetLevelIndex(levelIndex, LevelLoader.CurrentPhaseIndex));
    }

    static int Hearts => HeartManager.Instance.GetCurrentHeartCount();

    public void OnClickPlay()
    {
        ButtonFeedback.Play();
        if (HeartManager.Instance.CanUseHeart(1)) Retry(new FailPopupResult { selectedBoosters = boosters.Use(), isPlay = true });
        else HeartStorePopup.AskAsync().Forget();
    }

    /// <summary>An ad may come first.</summary>
    static void Retry(FailPopupResult result)
    {
        const string zone = nameof(FailPopup);
        try
        {
            if (!StoreData.IsAdsFree && AdManager.Instance is { } ads && ads.IsPossibleToShowInterstitial(zone, isEnter: false))
            {
                ads.ShowInterstitial(zone, isEnter: false, onClose: _ => PopupManager.Close(result));
                return;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        PopupManager.Close(result);
    }
}
