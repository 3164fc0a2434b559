using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

/// <summary>A gift on the way to a level.</summary>
public abstract class LevelMapRewardItem : LevelMapThing
{
    const string PaidKey = "LEVELMAP_PAID_LEVEL";
    const float TraceWidth = 66;

    static readonly Picture Trace = Picture.Painted(TraceWidth, TraceWidth, canvas =>
    {
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = SKColors.White };
        canvas.DrawCircle(TraceWidth / 2, TraceWidth / 2, TraceWidth / 2 - 2, line);
    });

    /// <summary>How much it is. The counters tell that, so it stays hidden here.</summary>
    Label countText = null!;
    BalloonTweenHandler floating = null!;
    /// <summary>All that is left of it on the road when it was taken.</summary>
    Image trace = null!;
    int levelNumber;

    protected static T Build<T>(Image picture, int count) where T : LevelMapRewardItem, new()
    {
        var text = Kit.Bright("", 40);
        text.Text = $"{count}";
        var floating = picture.Node.Add<BalloonTweenHandler>(balloon => balloon.y = 8);
        var trace = new Node("Trace") { Extent = Trace.Size }.Add<Image>(i => (i.Picture, i.Color, i.Catches) = (Trace, Color.White.Fade(0.35f), false));
        return Build<T>(picture, reward => (reward.countText, reward.floating, reward.trace) = (text, floating, trace)).Holds(text, trace).Get<T>()!;
    }

    public void Show(int level, bool isTaken)
    {
        levelNumber = level;
        (item.Node.Active, trace.Node.Active) = (!isTaken, isTaken);
        Node.Active = true;
    }

    /// <summary>A drive that was broken off is shown again with its gift, which is paid only once.</summary>
    protected void Pay(RewardInfo reward)
    {
        if (SettingsStore.GetInt(PaidKey) == levelNumber) return;
        SettingsStore.Together(() =>
        {
            SettingsStore.SetInt(PaidKey, levelNumber);
            RewardManager.GainReward(reward, "levelreward");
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
