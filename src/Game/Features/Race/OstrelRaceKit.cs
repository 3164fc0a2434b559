using KestromModule.ResourceCacheSystem;
using KestromPlatform.OstrelRace.Template;
using Record;

namespace Fennoway.Game;

/// What the race's screens see and hear of it.
public static class OstrelRaceKit
{
    extension(OstrelRaceHelper)
    {
        /// None for coins, which have a picture of their own.
        public static Picture? GetRewardSprite(string rewardId) =>
            rewardId is "bomb" or "book" or "heart" or "rocket" ? SpriteCacheHelper.Get("ostrel_race_item_" + rewardId) : null;

        /// The number of the highest cleared level, from 1.
        public static int GetHighestClearedLevel() => PlayerInfo.HighestOpenedLevelIndex;
        public static void PlayButtonSound() => ButtonFeedback.Play();
    }
}
