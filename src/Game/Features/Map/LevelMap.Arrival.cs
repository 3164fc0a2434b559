using System.Numerics;

namespace Fennoway.Game;

// The drive to a level that has just been opened.
public sealed partial class LevelMap
{
    const float DriveSeconds = 1;

    async Task ArriveAsync(int levelIndex, CancellationToken left)
    {
        Focus(levelIndex - 1);
        var (previous, next) = (ItemOf(levelIndex - 1)!, ItemOf(levelIndex)!);
        previous.Redraw(LevelMapItem.Status.Opened);
        next.Redraw(LevelMapItem.Status.Locked);
        TakeKart(previous, levelIndex - 1, smokes: true);
        using (new ScreenMultiLock())
        {
            try { await DriveAsync(previous, next, levelIndex, left); }
            // The map was left meanwhile: the next visit shows it all again.
            catch (OperationCanceledException) { return; }
        }
        LastShownIndex = levelIndex;
        LevelMapRewardItem.ForgetPaid();
    }

    async Task DriveAsync(LevelMapItem previous, LevelMapItem next, int levelIndex, CancellationToken left)
    {
        await Frame.Delay(1800, left);
        previous.Redraw(LevelMapItem.Status.Cleared);
        DriveTo(next, levelIndex);
        SimpleSound.Play(SoundName.kart_move);
        await Frame.Delay(800, left);
        SimpleSound.Play(SoundName.level_btn);
        kart!.SetSmokeTrail(false);
        tableView.FocusItem(RowOf(levelIndex), FocusPosRate, 0.5f);
        await Frame.Delay(500, left);
        SimpleSound.Play(SoundName.flag_down);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        next.FlagAnimation();
    }

    /// <summary>Along the swing of the road, its nose ahead.</summary>
    void DriveTo(LevelMapItem next, int levelIndex)
    {
        var driver = kart!.Node;
        kartLevel = levelIndex;
        // Over everything that lies between the two levels.
        next.Node.ToFront();
        driver.SetParent(next.levelLine);
        var from = driver.LocalPosition;
        new Tween(DriveSeconds, null, Steer, driver).With(Ease.InOutSine).OnComplete(() => next.Open());

        void Steer(float share)
        {
            var (sin, cos) = MathF.SinCos(share * MathF.PI);
            driver.LocalPosition = new Vector3(from.X * (1 + cos) / 2, from.Y * (1 - share), 0);
            driver.LocalAngles = new Vector3(0, 0, MathF.Atan2(from.X * sin * MathF.PI / 2, -from.Y) * 180 / MathF.PI);
        }
    }
}
