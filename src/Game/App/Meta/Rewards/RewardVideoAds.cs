using KestromModule.Core;
using Pexmora.Promotion;

namespace Fennoway.Game;

/// Videos that the player may watch for a reward. Whoever shows one grants it.
public static class RewardVideoAds
{
    sealed class State { public Action? SuccessAdRewardWatching; }

    /// A video was watched to its end.
    public static event Action OnSuccessAdRewardWatching
    {
        add => Run.Get<State>().SuccessAdRewardWatching += value;
        remove => Run.Get<State>().SuccessAdRewardWatching -= value;
    }

    public static bool IsAvailableRewardVideoAd => Device.Info.Reach != Reach.None && AdManager.Instance?.IsPossibleToShowVideo() == true;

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

    public static void SendLogOnSuccess() { }
}
