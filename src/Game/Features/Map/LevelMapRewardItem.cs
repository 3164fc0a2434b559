using System.Numerics;

namespace Fennoway.Game;

/// <summary>A gift on the way to a level.</summary>
public abstract class LevelMapRewardItem : LevelMapThing
{
    const string PaidKey = "LEVELMAP_PAID_LEVEL";

    /// <summary>How much it is. The counters tell that, so it stays hidden here.</summary>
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

    public void Show(int level)
    {
        levelNumber = level;
        Node.Active = true;
    }

    /// <summary>A drive that was broken off is shown again with its gift, which is paid only once.</summary>
    protected void Pay(RewardInfo reward)
    {
        if (SettingsStore.GetInt(PaidKey) == levelNumber) return;
        SettingsStore.Together(() =>
        {
            SettingsStore.SetInt(PaidKey, levelNumber);
            RewardItemPopup.Pay(reward, "levelreward", IHome.Current?.HeartStatus);
        });
    }

    /// <summary>The drive will not be shown again.</summary>
    public static void ForgetPaid() => SettingsStore.Delete(PaidKey);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        countText.Node.LocalScale = Vector3.Zero;
    }
}
