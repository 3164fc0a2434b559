using KestromPlatform.OstrelRace.Template;

namespace Popups;

/// <summary>One thing out of the chest, and how many.</summary>
public sealed class OstrelRaceRewardPopupItemDrawer : Component
{
    const float Scale = 1.95f;

    Image rewardImage = null!;
    Label rewardCount = null!;

    public static OstrelRaceRewardPopupItemDrawer Build()
    {
        var drawer = Kit.Box(0, 0).Add<OstrelRaceRewardPopupItemDrawer>();
        return drawer.Holds(
            drawer.rewardImage = Kit.Art("coin", Scale, Shade.Tall),
            drawer.rewardCount = Kit.Bright("", 48, room: 150).At(0, -76));
    }

    /// <summary>Of what the game does not know, only the count is seen.</summary>
    public void DrawReward(string rewardId, int count)
    {
        rewardImage.Picture = OstrelRaceHelper.GetRewardSprite(rewardId);
        rewardImage.Node.Active = rewardImage.Picture != null;
        rewardCount.Text = $"x{count}";
    }
}
