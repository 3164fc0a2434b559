using System.Numerics;
using Utility.Reward;

namespace Popups;

/// <summary>The wheel that may be turned once a day. What it will stop at is the player's before it begins to turn.</summary>
public sealed partial class DailySpinPopup : BasePopupHandler
{
    /// <summary>Full turns before it stops.</summary>
    const float Turns = 5 * 360;
    /// <summary>From 4.5 s on it hardly moves, and shows what it will be.</summary>
    const float SpinSeconds = 6, FlashAt = 5.2f, FlashSeconds = 0.3f;
    static readonly Vector2 WheelPlace = new(0, -538), SpinningPlace = new(0, -593);

    static readonly float[] angles = [.. Enumerable.Repeat(Segment, Segments)];

    Node panel = null!, gain = null!, spin = null!, wheel = null!, pin = null!;
    Image flash = null!, night = null!;
    Group praise = null!;
    PushButton spinButton = null!, claimButton = null!;
    Plaque congratulationText = null!;
    RewardDrawer rewardDrawer = null!;
    RewardInfo? rewardInfo;
    int prevRotatePinIndex = -1;

    /// <summary>Clockwise from the top of the wheel; how often of a hundred.</summary>
    static RewardProbTable RewardTable => new(
    [
        new(RewardType.TIME, "infinite_heart", 30, 15),
        new(RewardType.COUNT, "coin", 50, 15),
        new(RewardType.COUNT, "playshuffle", 1, 14),
        new(RewardType.COUNT, "playundo", 1, 13),
        new(RewardType.COUNT, "readymagnet", 1, 12),
        new(RewardType.COUNT, "coin", 100, 11),
        new(RewardType.COUNT, "playreturn", 1, 10),
        new(RewardType.COUNT, "readyextraslot", 1, 10),
    ]);

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(DailySpinPopup));

    public static Node Build()
    {
        var root = Kit.Popup<DailySpinPopup>("Daily spin", 1120, popup =>
        [
            Kit.Bold("One free spin every day!", 34).At(0, -142),
            popup.BuildWheel().At(WheelPlace.X, WheelPlace.Y),
            popup.spinButton = Kit.MainButton("SPIN", popup.OnClickSpin).At(0, -972),
        ]);
        var popup = root.Get<DailySpinPopup>()!;
        popup.panel = root.Children[0];
        return root.Holds(popup.BuildGain());
    }

    /// <summary>It has no panel: only the thing, light and its amount.</summary>
    Node BuildGain()
    {
        praise = new Node("Praise").Fill().Holds(
            Kit.ConfettiRain(),
            Kit.Box(0, 0, congratulationText = Kit.Ribbon("Congratulations!", 690, Tone.Green, 1.5f)).At(0, 280).Add<FitsScreen>(fits => fits.Width = 694),
            claimButton = Kit.MainButton("CLAIM", OnClickClaim).At(0, -330)).Add<Group>();
        gain = new Node("Gain").Fill().Holds(night = Kit.Night(), rewardDrawer = RewardDrawer.Build(), praise);
        gain.Add<GainAnimation>(own => (own.Night, own.Rest) = (night, praise));
        return gain;
    }

    public override IPopupAnimation? GetAnimation() => gain.Get<GainAnimation>() is { IsRunning: true } leaves ? leaves : base.GetAnimation();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        (panel.Active, gain.Active) = (true, false);
        (spin.Anchored, spin.LocalScale) = (WheelPlace, Vector3.One);
        spinButton.Node.Active = TitleHolder.closeButton!.Node.Parent!.Active = true;
        TurnBackAsync().Forget();
    }

    async Task TurnBackAsync()
    {
        using var locked = new ScreenMultiLock();
        await wheel.TurnTo(Vector3.Zero, 0.5f);
    }

    public void OnClickSpin()
    {
        ButtonFeedback.Play();
        // The server's clock may have answered after the button was shown.
        if (DailySpinManager.Instance.GetDidToday())
        {
            DailySpinManager.Instance.SendRedraw();
            PopupManager.Close();
            return;
        }
        var table = RewardTable;
        var reward = rewardInfo = table.Pick()!;
        // Whoever closes the game while the wheel turns has their prize, and no second spin.
        SettingsStore.Together(() =>
        {
            DailySpinManager.Instance.SetDidToday(true);
            RewardItemPopup.Pay(reward, "daily_spin", IHome.Current?.HeartStatus);
        });
        var segment = Array.FindIndex(table.rewards, prize => prize.itemId == reward.itemId && prize.count == reward.count);
        SpinAsync(reward, segment).Forget();
    }

    async Task SpinAsync(RewardInfo reward, int segment)
    {
        using var locked = new ScreenMultiLock();
        spinButton.Node.Active = TitleHolder.closeButton!.Node.Parent!.Active = false;
        SimpleSound.Play(SoundName.daily_wheel);
        Tween.Kill(wheel);
        wheel.LocalAngles = Vector3.Zero;
        // Somewhere within the segment, but never at its edge.
        var jitter = Dice.Range(3f, angles[segment] - 3);
        var turn = angles.Take(segment + 1).Sum() - jitter - 23 + Turns;
        FillPanel();
        Flash(segment);
        await wheel.TurnBy(new Vector3(0, 0, turn), SpinSeconds, Ease.OutQuart);
        if (IsAlive) await ArriveAsync(reward);
    }

    /// <summary>The button has left much room.</summary>
    void FillPanel()
    {
        const float seconds = 0.3f;
        spin.MoveTo(SpinningPlace, seconds);
        spin.ScaleTo(1.1f, seconds);
    }

    /// <summary>Twice, on the field that wins.</summary>
    void Flash(int segment)
    {
        flash.Node.LocalAngles = new Vector3(0, 0, -segment * Segment);
        // Every other field is nearly white itself.
        flash.Color = Color.Of(segment % 2 == 0 ? "#FFB31F" : "#FFFFFF").Fade(0);
        new Sequence(flash.Node)
            .Append(flash.FadeTo(0.5f, FlashSeconds / 2).Loop(4, backAndForth: true))
            .After(FlashAt);
    }

    Tween ArriveAsync(RewardInfo reward)
    {
        SimpleSound.Play(SoundName.reward_get);
        gain.Active = true;
        (night.Color, praise.Alpha) = (night.Color.Fade(0), 1);
        night.FadeTo(1, 0.2f).OnComplete(() => panel.Active = false);
        Grow(congratulationText.Node, 0.01f, 1);
        Grow(claimButton.Node, 0, 1);
        rewardDrawer.DrawReward(reward);
        rewardDrawer.ShowShine();
        DailySpinManager.Instance.SendRedraw();
        return Grow(rewardDrawer.Node, 0, 1.2f);
    }

    static Tween Grow(Node node, float from, float to)
    {
        node.LocalScale = new Vector3(from);
        return node.ScaleTo(to, 0.3f, Ease.OutBack);
    }

    public void OnClickClaim()
    {
        ButtonFeedback.Play();
        // Only the prize stays, and flies on.
        rewardDrawer.HideShine();
        var isCoins = rewardInfo?.itemId == "coin";
        if (!isCoins && IHome.Current is { } home)
            PopupManager.Queue(nameof(RewardItemPopup), new RewardItemPopup.Param(rewardInfo!, home, 1.2f, immediately: true));
        PopupManager.Close();
        if (isCoins) BurstAsync(rewardInfo!.count).Forget();
    }

    /// <summary>The one that was shown becomes many, as soon as the map is there.</summary>
    async Task BurstAsync(int coins)
    {
        _ = rewardDrawer.Node.ScaleTo(0.4f, 0.3f, Ease.InBack);
        await Frame.Until(() => !PopupManager.IsChanging);
        IHome.Current?.PlayRewardCoinItem(coins);
    }

    public override void OnEscape()
    {
        if (!gain.Active) base.OnEscape();
        else if (CanEscape()) OnClickClaim();
    }

    public override void OnClickCurtain() => OnEscape();
}
