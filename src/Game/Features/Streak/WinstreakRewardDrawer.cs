using KestromModule.PexoPool;

namespace Fennoway.Game;

/// <summary>A reward that lies on the road until the tyre comes.</summary>
public sealed class WinstreakRewardDrawer : RewardDrawer
{
    Animator animator = null!;

    /// <summary>Closer to the thing: there is little room below the road.</summary>
    protected override float CountHeight => -64;

    public static new Node Build()
    {
        var drawer = Furnish(new Node(nameof(WinstreakRewardDrawer)).Add<WinstreakRewardDrawer>());
        drawer.Node.Add<Recycler>();
        drawer.animator = drawer.Node.Add<Animator>().Has("idle").Has("01", drawer.ScaleOut).Has("02", drawer.Gain);
        return drawer;
    }

    public Task PlayScaleOutAnimation() => PlayAsync("01");
    public Task PlayGainAnimation() => PlayAsync("02");

    async Task PlayAsync(string trigger)
    {
        animator.Play(trigger);
        await Frame.Delay(300);
    }

    Sequence ScaleOut() => new Sequence(Node).Append(Node.ScaleTo(0, 0.3f, Ease.InBack));

    Sequence Gain() => new Sequence(Node)
        .Append(Node.ScaleTo(Node.LocalScale * 1.35f, 0.14f))
        .Append(Node.ScaleTo(0, 0.16f, Ease.InQuad));
}
