using System.Numerics;

namespace Fennoway.Game;

/// A gift on the way to a level.
public abstract class LevelMapRewardItem : LevelMapThing
{
    protected const string Where = "levelreward";

    /// How much it is. The counters tell that, so it stays hidden here.
    Label countText = null!;
    BalloonTweenHandler floating = null!;

    protected static T Build<T>(Image picture, int count) where T : LevelMapRewardItem, new()
    {
        var text = Kit.Bright("", 40);
        text.Text = $"{count}";
        var floating = picture.Node.Add<BalloonTweenHandler>(balloon => balloon.y = 8);
        return Build<T>(picture, reward => (reward.countText, reward.floating) = (text, floating)).Holds(text).Get<T>()!;
    }

    /// What was taken leaves only its mark on the road.
    public void Show(bool isTaken)
    {
        item.Color = isTaken ? Color.White.Fade(0.25f) : Color.White;
        floating.Enabled = !isTaken;
        Node.Active = true;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        countText.Node.LocalScale = Vector3.Zero;
    }
}
