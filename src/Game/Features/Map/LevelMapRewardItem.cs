using System.Numerics;

namespace Fennoway.Game;

/// A gift on the way to a level.
public abstract class LevelMapRewardItem : LevelMapThing
{
    const string PaidKey = "LEVELMAP_PAID_LEVEL";

    /// How much it is. The counters tell that, so it stays hidden here.
    Label countText = null!;
    BalloonTweenHandler floating = null!;
    int levelNumber;

    protected static T Build<T>(Image picture, int count) where T : LevelMapRewardItem, new()
    {
        var text = Kit.Bright("", 40);
        text.Text = $"{count}";
        var floating = picture.Node.Add<BalloonTweenHandler>(balloon => balloon.y = 8);
        return Build<T>(picture, reward => (reward.countText, reward.floating) = (text, floating)).Holds(text).Get<T>()!;
    }

    /// What was taken leaves only its mark on the road.
    public void Show(int level, bool isTaken)
    {
        levelNumber = level;
        item.Color = isTaken ? Color.White.Fade(0.25f) : Color.White;
        floating.Enabled = !isTaken;
        Node.Active = true;
    }

    /// A drive that was broken off is shown again with its gift, which is paid only once.
    protected void Pay(RewardInfo reward)
    {
        if (SettingsStore.GetInt(PaidKey) == levelNumber) return;
        SettingsStore.Together(() =>
        {
            SettingsStore.SetInt(PaidKey, levelNumber);
            RewardManager.GainReward(reward, "levelreward");
        });
    }

    /// The drive will not be shown again.
    public static void ForgetPaid() => SettingsStore.Delete(PaidKey);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        countText.Node.LocalScale = Vector3.Zero;
    }
}
