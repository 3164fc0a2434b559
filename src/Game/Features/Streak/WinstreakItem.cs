using System.Globalization;
using System.Numerics;
using KestromModule.PexoPool;
using Popups;
using Tessaro;

namespace Fennoway.Game;

/// <summary>One step of the road: its number on a sign, what waits there, and the tyre when it has come so far.</summary>
public sealed partial class WinstreakItem : Component
{
    /// <summary>Compared with the step shown last.</summary>
    public enum Status { Locked = 0, Current = 1, Cleared = 2 }

    const float RewardScale = 0.7f;

    int index;
    int? reached;
    WinstreakTire? tire;
    WinstreakRewardDrawer? rewardDrawer;

    static int LastShown => WinstreakManager.Instance.LastShownProgress;
    RewardInfo? Reward => WinstreakManager.RewardTable.GetValueOrDefault(index);
    bool IsEndOfRoad => Reward?.type == RewardType.INFINITE;

    /// <summary>Reached: for a road that shows another streak than the player's own.</summary>
    public void Setup(int index, int? reached = null)
    {
        ReleaseParts();
        (this.index, this.reached) = (index, reached);
        numberboard.Node.Active = index > 0;
        numberboardText.Text = index.ToString(CultureInfo.InvariantCulture);
        foreach (var dash in line) dash.Node.Active = index < WinstreakManager.MaxWinStreak;
        if (Reward is { } reward && GetCurrentStaus(index) == Status.Locked) LayOut(reward);
        Redraw();
    }

    void LayOut(RewardInfo reward)
    {
        rewardDrawer = Pool.GetItem<WinstreakRewardDrawer>(itemRoot)!;
        rewardDrawer.DrawReward(reward);
        (rewardDrawer.Node.LocalPosition, rewardDrawer.Node.LocalScale) = (Vector3.Zero, new Vector3(RewardScale));
    }

    public Status GetCurrentStaus(int index) => index.CompareTo(reached ?? LastShown) switch
    {
        > 0 => Status.Locked,
        0 => Status.Current,
        _ => Status.Cleared,
    };

    public void Redraw()
    {
        var status = GetCurrentStaus(index);
        Dress(status);
        if (status != Status.Current || tire != null) return;
        tire = TakeTire();
        if (IsEndOfRoad) tire.PlayDownIdle();
        else tire.PlayIdle();
    }

    WinstreakTire TakeTire()
    {
        var taken = Pool.GetItem<WinstreakTire>(tireRoot)!;
        (taken.Node.LocalPosition, taken.Node.LocalTurn, taken.Node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        return taken;
    }

    /// <summary>The tyre arrives here: what lay on the road is the player's.</summary>
    public async Task GainRewardAsync()
    {
        if (rewardDrawer is not { } drawer || Reward is not { } reward) return;
        using (new ScreenMultiLock())
        {
            await Frame.Delay(300);
            SimpleSound.Play(SoundName.item_get);
            Haptics.Pulse(0.3f, 0.5f);
            await (IsEndOfRoad ? drawer.PlayScaleOutAnimation() : drawer.PlayGainAnimation());
            if (!IsEndOfRoad) ReleaseParts();
        }
        if (PopupManager.CurrentPopup is ReadyPopup ready) await GiveAsync(reward, ready);
    }

    async Task GiveAsync(RewardInfo reward, ReadyPopup ready)
    {
        if (reward.type == RewardType.INFINITE)
        {
            ready.SetReadyBooster();
            return;
        }
        var isCoin = reward.itemId == "coin";
        (isCoin ? ready.coinStatusView.Node : ready.heartStatusView.Node).Active = true;
        await Frame.Next();
        // A game that is closed while the tyre still rolls does not pay again.
        SettingsStore.Together(() =>
        {
            WinstreakManager.Instance.OnAfterNextAnimation();
            RewardItemPopup.Pay(reward, "winstreak", ready.heartStatusView);
        });
        if (!isCoin) RewardItemPopup.Show(reward, ready);
        else if (ready.IsAlive) CoinRewardGroup.Play(ready.coinStatusView, reward.count, ready.Canvas!.Node, itemRoot.Position);
        if (isCoin) IHome.Current?.CoinStatus.RefreshImmediate();
    }

    /// <summary>It rolls on from here.</summary>
    public async Task GoToNextAsync(WinstreakItem next)
    {
        if (tire is not { } rolling) return;
        var steps = next.index - index;
        next.Node.ToFront();
        rolling.Node.SetParent(next.tireRoot);
        rolling.PlayMove();
        await Roll(rolling, -180 * steps, 0.7f).With(Ease.InOutSine);
        if (next.IsEndOfRoad) await rolling.PlayDownAsync();
        ReleaseParts();
    }

    /// <summary>The step that it stood on is out of sight: it comes in from the right.</summary>
    public async Task ReturnAsync()
    {
        Node.ToFront();
        tire = TakeTire();
        tire.Node.LocalPosition = new Vector3(470, 0, 0);
        tire.PlayMove();
        await Roll(tire, 720, 0.8f).With(Ease.OutBack, 0.5f);
    }

    /// <summary>To the middle of its step. Turning clockwise it goes to the right.</summary>
    static Tween Roll(WinstreakTire tire, float degrees, float seconds)
    {
        var (from, body) = (tire.Node.LocalPosition, tire.tireRotation);
        var angle = body.LocalAngles.Z;
        return Tween.Number(0, 1, seconds, share =>
        {
            tire.Node.LocalPosition = from * (1 - share);
            body.LocalAngles = new Vector3(0, 0, angle + degrees * share);
        });
    }

    void ReleaseParts()
    {
        if (tire is { IsAlive: true }) Pool.AbandonImmediate(tire.Node);
        if (rewardDrawer is { IsAlive: true })
        {
            Tween.Kill(rewardDrawer.Node);
            Pool.AbandonImmediate(rewardDrawer.Node);
        }
        (tire, rewardDrawer) = (null, null);
    }

    protected override void WhenDisabled() => ReleaseParts();
}
