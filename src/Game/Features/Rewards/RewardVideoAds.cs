using Pexmora.Promotion;
using Popups;
using ToastMessageSystem;

namespace Fennoway.Game;

/// <summary>Videos that the player may watch for a reward. Whoever shows one grants it.</summary>
public static class RewardVideoAds
{
    sealed class State { public Action? SuccessAdRewardWatching; }

    /// <summary>A video was watched to its end.</summary>
    public static event Action OnSuccessAdRewardWatching
    {
        add => Run.Get<State>().SuccessAdRewardWatching += value;
        remove => Run.Get<State>().SuccessAdRewardWatching -= value;
    }

    static bool IsOnline => Device.Info.Reach != Reach.None;
    public static bool IsAvailableRewardVideoAd => IsOnline && AdManager.Instance?.IsPossibleToShowVideo() == true;

    public static void ShowVideoAd(string zone, Action<Video.Result> callback)
    {
        if (!IsAvailableRewardVideoAd)
        {
            callback(Video.Result.NOT_POSSIBLE_TO_SHOW);
            return;
        }
        ScreenLock.Lock();
        try
        {
            Platform.SetRecoverPoint("videoad");
            Debugger.Assert(!string.IsNullOrEmpty(zone), "RewardVideoAds.ShowVideoAd zone instance is null or empty");
            AdManager.Instance!.ShowVideo(zone, Close);
        }
        catch
        {
            ScreenLock.Unlock();
            throw;
        }

        void Close(Video.Result result)
        {
            ScreenLock.Unlock();
            callback(result);
            if (result == Video.Result.COMPLETE_SHOW) Run.Get<State>().SuccessAdRewardWatching?.Invoke();
        }
    }

    /// <summary>To a player who wanted to see one. Whoever closed it themselves knows.</summary>
    public static void TellWhyNot(Video.Result result)
    {
        if (result == Video.Result.LOAD_TIMEOUT)
            ToastMessage.Show(LocalizationHelper.GetString("The ad is currently unavailable,\ncould you try again in a minute?"));
        else if (result is not (Video.Result.COMPLETE_SHOW or Video.Result.USER_CANCELED))
            (result == Video.Result.NOT_POSSIBLE_TO_SHOW && IsOnline ? NoAdsPopup.AskAsync() : NoConnectionPopup.AskAsync()).Forget();
    }

    public static void SendLogOnSuccess() { }
}
