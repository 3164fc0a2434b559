using System.Numerics;

namespace Fennoway.Game;

/// <summary>Lets one reward appear in the middle and fly to the counter that it belongs to.</summary>
public sealed class RewardItemPopup : BasePopupHandler
{
    /// <summary>Immediately: it is there at once instead of growing.</summary>
    public sealed record Param(RewardInfo rewardInfo, IRewardGainable rewardGainable, float scale = 1, bool immediately = false);

    const float FlightSeconds = 0.6f;

    RewardDrawer rewardDrawer = null!;
    Image halo = null!;

    public override bool AutoCurtain => false;

    public static Node Build() => Kit.Open<RewardItemPopup>(popup => [popup.halo = Kit.Halo(230).At(0, -50), popup.rewardDrawer = RewardDrawer.Build()]);

    /// <summary>Before it flies: the player has it already, but its counter tells so only when it lands.</summary>
    public static void Pay(RewardInfo reward, string where, HeartStatusView? hearts)
    {
        if (reward.itemId == "infinite_heart") hearts?.Awaited = reward.count;
        RewardManager.GainReward(reward, where);
    }

    public static void Show(RewardInfo reward, IRewardGainable receiver) => PopupManager.Show(nameof(RewardItemPopup), new Param(reward, receiver));

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        Deliver((Param)param!).Forget();
    }

    async Task Deliver(Param param)
    {
        using (new ScreenMultiLock()) await Fly(param);
        if (!IsAlive) return;
        SimpleSound.Play(SoundName.item_get);
        Haptics.Pulse(0.3f, 0.5f);
        param.rewardGainable.OnArrived(param.rewardInfo);
        await PopupManager.UntilStill();
        PopupManager.CloseByName(GetName());
    }

    Sequence Fly(Param param)
    {
        var drawer = rewardDrawer.Node;
        rewardDrawer.DrawReward(param.rewardInfo);
        drawer.Anchored = Vector2.Zero;
        drawer.LocalScale = new Vector3(param.immediately ? param.scale : 0);
        var flight = new Sequence(drawer);
        if (!param.immediately) flight.Append(drawer.ScaleTo(param.scale, 0.3f, Ease.OutBack));
        flight.Pause(0.2f);
        var start = flight.Seconds;
        flight
            .Append(drawer.MoveWorldTo(param.rewardGainable.GetEndPosition(param.rewardInfo), FlightSeconds, Ease.InBack))
            .Join(drawer.ScaleTo(0.6f, FlightSeconds, Ease.InBack));
        // It takes a run-up, and until then hovers over the texts of the popup below.
        if (PopupManager.GetPopupStackCount() > 1)
            flight.Insert(0, halo.FadeTo(0.6f, 0.15f)).Insert(start + FlightSeconds * 0.4f, halo.FadeTo(0, 0.2f));
        return flight;
    }
}
