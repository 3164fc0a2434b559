using System.Numerics;
using SkiaSharp;

namespace Popups;

/// <summary>A large chest with light behind it. What it holds rises between its lid and its front.</summary>
public sealed class RaceChest : Component
{
    const float GlowRadius = 150;

    /// <summary>The gold that shines out of it.</summary>
    static readonly Picture Glow = Picture.Painted(GlowRadius * 2, GlowRadius * 2, canvas =>
    {
        SKColor[] steps = [SKColor.Parse("#FFF3B8"), SKColor.Parse("#D0FFC83A"), SKColor.Parse("#00FFB41F")];
        using var shade = SKShader.CreateRadialGradient(new(GlowRadius, GlowRadius), GlowRadius, steps, [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawPaint(paint);
    });

    Image rays = null!, glow = null!;
    Particles sparks = null!;

    public Image chestBody { get; private set; } = null!;
    public Image chestOpen { get; private set; } = null!;
    public Image chestClose { get; private set; } = null!;
    /// <summary>Moves and stretches; the light stays.</summary>
    public Node Body { get; private set; } = null!;
    public Node Inside { get; private set; } = null!;

    /// <summary>Counted from the edge between its lid and its front.</summary>
    public static RaceChest Build()
    {
        var chest = Kit.Box(0, 0).Add<RaceChest>();
        chest.sparks = Kit.Box(200, 20).Add<Particles>(p => Kit.Sparks(p, 28));
        (chest.sparks.PlaysAtOnce, chest.sparks.Speed, chest.sparks.Scale) = (false, (260, 620), (0.6f, 1.2f));
        chest.Body = Kit.Box(0, 0,
            chest.chestOpen = Hinged("chest-back", foot: 40),
            chest.glow = BuildGlow().At(0, 10),
            chest.Inside = Kit.Box(0, 0),
            chest.chestBody = Part("chest-front").At(0, -70),
            chest.chestClose = Hinged("chest-lid", foot: 48));
        chest.rays = Kit.Rays(760, Color.Of("#8FA8FF"), 0.8f);
        chest.rays.Node.Add<ShineRotate>(turn => turn.zSpeed = -12);
        chest.Holds(chest.rays, chest.Body, chest.sparks);
        chest.Close(1);
        return chest;
    }

    static Image BuildGlow() => new Node("Glow") { Extent = new Vector2(330, 240) }.Add<Image>(image => image.Picture = Glow);

    static Image Part(string name)
    {
        var picture = Kit.ChestPart(name, 1);
        return new Node(name) { Extent = picture.Size }.Add<Image>(image => (image.Picture, image.Shadow) = (picture, Shade.High));
    }

    /// <summary>Swings about its edge, which lies above its foot.</summary>
    static Image Hinged(string name, float foot)
    {
        var part = Part(name);
        part.Node.Pivot = new Vector2(0.5f, foot / part.Node.Size.Y);
        return part;
    }

    public void Close(int rank)
    {
        foreach (var part in new[] { chestBody, chestOpen, chestClose }) part.Picture = Kit.ChestPart(part.Node.Name, rank);
        (chestClose.Node.Active, chestOpen.Node.Active, glow.Node.Active) = (true, false, false);
        (chestClose.Node.LocalScale, Body.LocalScale, Body.Anchored) = (Vector3.One, Vector3.One, Vector2.Zero);
        rays.Node.LocalScale = Vector3.Zero;
    }

    /// <summary>Falls down and gives.</summary>
    public Sequence Appear()
    {
        Body.Anchored = new Vector2(0, 900);
        return new Sequence(Body)
            .Append(Body.MoveTo(Vector2.Zero, 0.3f, Ease.InQuad))
            .Append(Body.ScaleTo(new Vector3(1.14f, 0.8f, 1), 0.08f))
            .Append(Body.ScaleTo(new Vector3(0.95f, 1.07f, 1), 0.1f))
            .Append(Body.ScaleTo(1, 0.12f));
    }

    /// <summary>Something in it wants out.</summary>
    public Sequence Shake()
    {
        var shake = new Sequence(Body);
        foreach (var angle in new[] { 4f, -4, 3, -3, 0 }) shake.Append(Body.TurnTo(new Vector3(0, 0, angle), 0.07f, Ease.InOutSine));
        shake.Pause(0.85f).Loop();
        return shake;
    }

    /// <summary>It ducks, the lid flies back, light comes out.</summary>
    public Sequence Open()
    {
        Tween.Kill(Body);
        (Body.LocalAngles, chestOpen.Node.LocalScale) = (Vector3.Zero, new Vector3(1, 0.1f, 1));
        return new Sequence(Body)
            .Append(Body.ScaleTo(new Vector3(1.1f, 0.84f, 1), 0.14f))
            .Append(Body.ScaleTo(new Vector3(0.94f, 1.12f, 1), 0.1f))
            .Join(chestClose.Node.ScaleTo(new Vector3(1, 0.1f, 1), 0.08f, Ease.InQuad))
            .Call(Swing)
            .Append(Body.ScaleTo(1, 0.2f, Ease.OutBack))
            .Join(chestOpen.Node.ScaleTo(1, 0.16f, Ease.OutBack))
            .Join(rays.Node.ScaleTo(1, 0.4f, Ease.OutBack));
    }

    void Swing()
    {
        (chestClose.Node.Active, chestOpen.Node.Active, glow.Node.Active) = (false, true, true);
        sparks.Play();
    }
}
