using System.Numerics;
using KestromModule.PexoPool;
using Record;

namespace Tessaro;

/// <summary>Gained coins burst into view and fly to the counter, which shows the old balance until they land.</summary>
public sealed class CoinRewardGroup : Component
{
    const string On = "on";
    const float DiscHeight = 84;

    readonly Vector3[] cachePositionOfEashCoin =
    [
        new(-4.8f, -8.4f, -200), new(-50, 30, -100), new(-60, -40, 0), new(46, -50, -300), new(18, 50, -400), new(70, 10, -500),
    ];

    Animator animator = null!;
    Group count = null!;
    Label countText = null!;
    /// <summary>Behind the count, where it stands over something to read.</summary>
    Image disc = null!;
    Node[] coins = [];

    public static Node Build()
    {
        var root = Kit.Box(0, 0);
        root.Add<Recycler>();
        var group = root.Add<CoinRewardGroup>();
        var light = CoinLooks.Light();
        var sparks = CoinLooks.Sparks();
        group.coins = [.. group.cachePositionOfEashCoin.Select((_, i) => CoinLooks.Coin(i))];
        group.disc = Kit.Field(DiscHeight + 8, DiscHeight, Kit.Ink, DiscHeight / 2);
        group.disc.Slices = (DiscHeight / 2, 0, DiscHeight / 2, 0);
        group.count = Kit.Box(0, 0, group.disc, group.countText = Kit.Bright("", 60)).At(0, -30).Add<Group>();
        group.animator = root.Add<Animator>().Has("Idle").Has(On, () => CoinLooks.Burst(root, light, sparks, group.coins));
        // The first coin is the largest and lies on top.
        return root.Holds([light, sparks, .. group.coins.Reverse(), group.count]);
    }

    /// <summary>The coins are in the wallet already. They burst in the middle of the parent, or over something that is read there: a place in the
    /// world.</summary>
    public static void Play(CoinStatusView coinStatusView, int coinValue, Node parent, Vector3? over = null)
    {
        if (Pool.GetItem<CoinRewardGroup>(parent) is not { } group) return;
        (group.Node.LocalPosition, group.Node.LocalScale) = (Vector3.Zero, Vector3.One);
        if (over is { } place) group.Node.Position = place;
        group.disc.Node.Active = over != null;
        group.PlayCoinMoveAync(coinStatusView, coinValue).Forget();
    }

    public async Task PlayCoinMoveAync(CoinStatusView coinStatusView, int CoinValue)
    {
        using var locked = new ScreenMultiLock();
        try
        {
            await Burst(coinStatusView, CoinValue);
            if (IsAlive && coinStatusView.IsAlive) await Fly(coinStatusView);
        }
        finally
        {
            if (IsAlive) Pool.AbandonImmediate(Node);
        }
    }

    async Task Burst(CoinStatusView coinStatusView, int value)
    {
        var owned = Wallet.GetItemCount(Item.Coin);
        ColoredDebug.Log($"CoinRewardGroup : {owned} - {value}", DebugColor.Cyan);
        coinStatusView.SetCoin(owned - value);
        PlayTextAnimation(value);
        for (var i = 0; i < coins.Length; i++) (coins[i].LocalScale, coins[i].LocalPosition) = (Vector3.One, cachePositionOfEashCoin[i]);
        animator.Play(On);
        SimpleSound.Play(SoundName.coin_appear);
        await Frame.Delay(200);
    }

    Sequence Fly(CoinStatusView counter)
    {
        var flight = new Sequence(Node);
        var target = counter.CoinRoot.Position;
        for (var i = 0; i < coins.Length; i++)
        {
            var (coin, start, isFirst) = (coins[i], coins[i].Position, i == 0);
            flight.Insert(0, coin.MoveWorldTo(target, 0.8f + 0.1f * i, Ease.InBack).OnComplete(() =>
            {
                (coin.Position, coin.LocalScale) = (start, Vector3.Zero);
                if (!counter.IsAlive) return;
                counter.OnArrived();
                if (isFirst) counter.Refresh();
            }));
        }
        return flight;
    }

    public void PlayTextAnimation(int value)
    {
        var text = count.Node;
        Tween.Complete(text);
        var place = text.Anchored;
        text.LocalScale = Vector3.Zero;
        count.Alpha = 1;
        countText.Text = $"+{value}";
        disc.Node.Extent = new Vector2(countText.Measure().X + 44, DiscHeight);
        new Sequence(text)
            .Insert(0, text.ScaleTo(1, 0.3f, Ease.OutBack))
            .Insert(0, text.MoveYTo(place.Y + 50, 1.3f, Ease.Linear))
            .Insert(1, count.FadeTo(0, 0.3f))
            .OnComplete(() => (text.Anchored, text.LocalScale) = (place, Vector3.Zero));
    }
}
