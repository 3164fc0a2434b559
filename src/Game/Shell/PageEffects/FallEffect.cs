using System.Numerics;

namespace Pages;

/// <summary>Lets things fall through a page, now here, now there, spinning as they go, for as long as it is shown.</summary>
public sealed class FallEffect : Component
{
    /// <summary>They hang from it and begin at its height.</summary>
    public Node startPoint = null!;
    /// <summary>As wide as they spread and as high as they fall.</summary>
    public Node referRect = null!;
    /// <summary>Seconds, but for the scale and the number of turns, whose upper end is never drawn.</summary>
    public float minInterval = 3, maxInterval = 6, minDur = 8, maxDur = 16, minScale = 0.5f, maxScale = 3;
    public int minRotateCount = 3, maxRotateCount = 10;
    public float minRotateDur = 2, maxRotateDur = 6;

    Func<Node>? fallGem;
    bool onEffect;

    public Func<Node> FallGem => fallGem ??= () => Resources.Build("FallGem")!;

    /// <summary>Over an area of a page, from just above it.</summary>
    public static Node Build(float width, float height)
    {
        var area = Kit.Box(width, height);
        var top = Kit.Box(0, 0).At(0, height / 2 + 80);
        area.Holds(top);
        area.Add<FallEffect>(fall =>
        {
            (fall.startPoint, fall.referRect) = (top, area);
            // Few, small and slow: nobody is to look at them.
            (fall.minInterval, fall.maxInterval, fall.minDur, fall.maxDur) = (9, 15, 26, 36);
            (fall.minScale, fall.maxScale, fall.minRotateCount, fall.maxRotateCount) = (0.8f, 1.3f, 1, 2);
            (fall.minRotateDur, fall.maxRotateDur) = (9, 14);
        });
        return area;
    }

    protected override void WhenEnabled() => StartEffect();

    public void StartEffect()
    {
        if (!onEffect) DropAsync().Forget();
    }

    async Task DropAsync()
    {
        onEffect = true;
        try
        {
            while (Node.IsLive)
            {
                ShowOne();
                await Frame.Delay((int)(Dice.Range(minInterval, maxInterval) * 1000));
            }
        }
        finally
        {
            onEffect = false;
        }
    }

    public void ShowOne()
    {
        var area = referRect.Size;
        var gem = FallGem();
        var seconds = Dice.Range(minDur, maxDur);
        gem.LocalScale = new Vector3(Dice.Range(minScale, maxScale));
        gem.SetParent(startPoint, keepPlace: false);
        gem.Anchored = new Vector2(Dice.Range(0, area.X) - area.X / 2, 0);
        gem.MoveYTo(-1.2f * area.Y, seconds).OnStart(() => Spin(gem)).OnComplete(gem.DestroyNow);
    }

    void Spin(Node gem)
    {
        if (!gem.IsAlive) return;
        var way = Dice.Range(0, 2) == 0 ? 1 : -1;
        var angle = Dice.Range(0f, 360) * Dice.Range(minRotateCount, maxRotateCount) * way;
        gem.TurnBy(new Vector3(0, 0, angle - gem.LocalAngles.Z), Dice.Range(minRotateDur, maxRotateDur), Ease.InOutSine).OnComplete(() => Spin(gem));
    }
}
