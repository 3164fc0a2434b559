using System.Numerics;
using Utility;

namespace Tessaro;

/// <summary>A coin to be had as a bonus: it drops in, and bursts when it is taken. Nothing uses it yet.</summary>
public sealed class CoinBonus : Component
{
    sealed class State { public bool PlayNextSound = true; }

    public static readonly int Start = Animator.Id("start"), Crash = Animator.Id("crash"), OnIdle = Animator.Id("onIdle");

    Animator animator = null!;

    /// <summary>Every other one is heard, so that many at once don't drown each other.</summary>
    public static bool PlayNextSound
    {
        get => Run.Get<State>().PlayNextSound;
        private set => Run.Get<State>().PlayNextSound = value;
    }

    public static Node Build()
    {
        var coin = Kit.Coin(1, Shade.High).Node;
        var sparks = CoinLooks.Sparks();
        var bonus = coin.Add<CoinBonus>();
        bonus.animator = coin.Add<Animator>()
            .Has("onIdle", () => new Sequence(coin).Append(coin.ScaleTo(1.06f, 0.5f, Ease.InOutSine).Loop(2, backAndForth: true)), then: "onIdle")
            .Has("start", () => Drop(coin), then: "onIdle")
            .Has("crash", () => new Sequence(coin).Call(sparks.Play).Append(coin.ScaleTo(1.3f, 0.1f)).Append(coin.ScaleTo(0, 0.2f, Ease.InBack)));
        return coin.Holds(sparks);
    }

    static Sequence Drop(Node coin)
    {
        coin.LocalScale = new Vector3(0.01f);
        return new Sequence(coin).Append(coin.ScaleTo(1, 0.35f, Ease.OutBack));
    }

    public void ShowStart()
    {
        PlayNextSound = !PlayNextSound;
        animator.Play(Start);
    }

    public async Task ShowCrashAsync()
    {
        animator.Play(Crash);
        await animator.WaitForCurrentClip();
    }
}
