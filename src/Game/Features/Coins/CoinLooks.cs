using System.Numerics;

namespace Tessaro;

/// <summary>How a burst of coins looks: light from behind, sparks, and coins that jump out of it.</summary>
static class CoinLooks
{
    static readonly (float Scale, float Angle)[] Coins = [(1.1f, -6), (0.7f, 10), (0.8f, 16), (0.68f, 14), (0.6f, 6), (0.55f, -14)];

    /// <summary>Its place is moved by the flight; what jumps and turns is inside.</summary>
    public static Node Coin(int i)
    {
        var (scale, angle) = Coins[i % Coins.Length];
        return Kit.Box(0, 0, Kit.Coin(scale, Shade.High).Turned(angle));
    }

    public static Image Light()
    {
        var rays = Kit.Rays(170);
        rays.Node.Add<ShineRotate>(turn => turn.zSpeed = -40);
        return rays;
    }

    public static Particles Sparks()
    {
        var sparks = Kit.Box(60, 60).Add<Particles>(p => Kit.Sparks(p, 12));
        sparks.PlaysAtOnce = false;
        return sparks;
    }

    public static Sequence Burst(Node root, Image light, Particles sparks, Node[] coins)
    {
        light.Color = light.Color.Fade(0.7f);
        var burst = new Sequence(root)
            .Call(sparks.Play)
            .Insert(0, light.Node.ScaleTo(1, 0.25f, Ease.OutBack))
            .Insert(0.35f, light.FadeTo(0, 0.6f));
        light.Node.LocalScale = new Vector3(0.2f);
        for (var i = 0; i < coins.Length; i++)
        {
            var inside = coins[i].Children[0];
            inside.LocalPosition = Vector3.Zero - coins[i].LocalPosition with { Z = 0 };
            inside.LocalScale = new Vector3(0.3f);
            burst.Insert(0.015f * i, inside.ScaleTo(1, 0.22f, Ease.OutBack));
            burst.Insert(0.015f * i, inside.MoveLocalTo(Vector3.Zero, 0.22f, Ease.OutBack));
        }
        return burst;
    }

    /// <summary>A handful of coins that springs from the counter.</summary>
    public static Node BuildGain()
    {
        var light = Light();
        var sparks = Sparks();
        var coins = Kit.Box(10, 10).Add<Particles>(p => Kit.Burst(p, Picture.Art("coin"), 7));
        coins.Scale = (0.4f, 0.6f);
        var gain = Kit.Box(0, 0, light, coins, sparks);
        gain.LocalScale = new Vector3(0.7f);
        gain.Add<Animator>().Has("Play", () => Burst(gain, light, sparks, []));
        return gain;
    }
}
