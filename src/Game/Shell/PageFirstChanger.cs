using Pages;
using Pexmora.Promotion;
using Record;

namespace Fennoway.Game;

/// <summary>Opens the first page of the main scene: a new player begins with the first level at once.</summary>
public sealed class PageFirstChanger : Component
{
    protected override void WhenStarted()
    {
        // A first run that was cut short leaves no trace of itself, but what was won is won.
        if (PlatformContext.Instance?.isFirstRun != true || PlayerInfo.HighestClearedLevelIndex >= 0)
        {
            PageManager.ChangeImmediate(nameof(MainPage));
            if (Node.Below<PlayPage>(withInactive: true) is { } page) PlayPageAhead.PrepareAsync(page).Forget();
            return;
        }
        PageManager.ChangeImmediate(nameof(PlayPage), new PlayPageParam { levelIndex = 0, selectedBoosters = [] });
        StopAdsOfPayingPlayer().Forget();
    }

    /// <summary>What they bought on another device arrives a moment after the start.</summary>
    static async Task StopAdsOfPayingPlayer()
    {
        await Frame.Delay(1000);
        if (!StoreData.IsAdsFree || AdManager.Instance is not { } ads) return;
        ads.HideBanner();
        ads.Stop();
    }
}
