using KestromModule.ResourceCacheSystem;
using KestromPlatform.OstrelRace.Template;

namespace Fennoway.Game;

public static class OstrelRaceHelperExtension
{
    extension(OstrelRaceHelper)
    {
        /// <summary>What can be won in a race. None for what the game does not know.</summary>
        public static Picture? GetRewardSprite(string rewardId) => rewardId switch
        {
            "coin" => Picture.Art(rewardId),
            "bomb" or "book" or "heart" or "rocket" => SpriteCacheHelper.Get("ostrel_race_item_" + rewardId),
            _ => null,
        };
    }
}
