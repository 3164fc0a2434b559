using KestromModule.ResourceCacheSystem;
using Record;

namespace Fennoway.Game;

/// <summary>Shows one reward: the thing and how much of it.</summary>
public class RewardDrawer : Component
{
    const float Scale = 2.9f, FaceScale = 1.5f, SignScale = 1.62f * FaceScale;
    const float ThingHeight = 20;

    static readonly Dictionary<string, string> SPRITE_NAMES = new(BoosterInfo.All.Select(booster => KeyValuePair.Create(booster.Id, booster.Picture)))
    {
        ["coin"] = "img_coin_front",
        ["heart"] = "img_heart",
        ["infinite_heart"] = "img_heart",
    };

    /// <summary>Boosters are signs on a round face.</summary>
    Image face = null!;
    Image rewardImage = null!;
    Label rewardCount = null!;
    Image shine = null!;
    Image infinite = null!;

    /// <summary>Counted from the middle.</summary>
    protected virtual float CountHeight => -128;

    /// <summary>As large as a gain that is shown alone.</summary>
    public static RewardDrawer Build() => Furnish(new Node("Reward").Add<RewardDrawer>());

    protected static T Furnish<T>(T drawer) where T : RewardDrawer
    {
        drawer.Holds(
            drawer.shine = Kit.Rays(620, Color.Of("#8FA8FF"), 0.8f),
            drawer.face = Kit.RoundFace(FaceScale, Shade.Tall).At(0, ThingHeight),
            drawer.rewardImage = Kit.Art("coin", Scale),
            drawer.infinite = Kit.Art("icon-infinity", Scale, null, ("line", "#7F0F33")),
            drawer.rewardCount = Kit.Bright("", 76, room: 300).At(0, drawer.CountHeight));
        drawer.shine.Node.Add<ShineRotate>(turn => turn.zSpeed = -12);
        return drawer;
    }

    public virtual void DrawReward(RewardInfo reward)
    {
        HideShine();
        DrawInfinite(isThing: reward.itemId == "infinite_heart", isCount: reward.type == RewardType.INFINITE);
        DrawPicture(reward.itemId);
        rewardCount.Node.Active = reward.type != RewardType.INFINITE;
        rewardCount.Text = CountText(reward);
    }

    public void ShowShine() => shine.Node.Active = true;
    public void HideShine() => shine.Node.Active = false;

    void DrawPicture(string itemId)
    {
        var picture = SPRITE_NAMES.TryGetValue(itemId, out var name) ? SpriteCacheHelper.Get(name) : null;
        Debugger.Assert(picture != null, "RewardDrawer :: DrawPicture : no picture for " + itemId);
        rewardImage.Picture = picture;
        rewardImage.Node.Active = picture != null;
        face.Node.Active = picture != null && itemId is not ("coin" or "heart" or "infinite_heart");
        rewardImage.Node.Extent = (picture?.Size ?? default) * (face.Node.Active ? SignScale : Scale);
        rewardImage.Shadow = face.Node.Active ? new Shadow(0, 2 * SignScale, 0, Color.Of(Tone.Yellow.Line)) : Shade.Tall;
        rewardImage.At(0, face.Node.Active ? ThingHeight + ButtonShape.Round.Lift * FaceScale : ThingHeight);
    }

    /// <summary>On the thing itself, or where the count would stand.</summary>
    void DrawInfinite(bool isThing, bool isCount)
    {
        infinite.Node.Active = isThing || isCount;
        infinite.Picture = Picture.Art("icon-infinity", ("line", isCount ? "#2F3568" : "#7F0F33"));
        infinite.At(0, isCount ? CountHeight : ThingHeight);
    }

    static string CountText(RewardInfo reward) => reward.type switch
    {
        RewardType.COUNT or RewardType.INBOX => $"x{reward.count}",
        RewardType.TIME => TimeText(TimeSpan.FromMinutes(reward.count)),
        RewardType.INFINITE => "",
        _ => throw new ArgumentOutOfRangeException(nameof(reward), reward.type, null),
    };

    static string TimeText(TimeSpan time) => time switch
    {
        { TotalHours: < 1 } => LocalizationHelper.Format("{0}m", time.Minutes),
        { TotalDays: < 1, Minutes: 0 } => LocalizationHelper.Format("{0}h", time.Hours),
        { TotalDays: < 1 } => LocalizationHelper.Format("{0}h {1}m", time.Hours, time.Minutes),
        { Hours: 0 } => LocalizationHelper.Format("{0}d", time.Days),
        _ => LocalizationHelper.Format("{0}d {1}h", time.Days, time.Hours),
    };
}
