using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Throws small pictures that fly, turn, grow and fade: bursts, smoke, confetti. They begin anywhere on the node's rectangle.</summary>
public sealed class Particles : Graphic
{
    readonly List<Particle> living = [];
    Sprite[] sprites = [];
    float elapsed, owed;

    /// <summary>Nobody means to press what only flies past.</summary>
    public Particles() => Catches = false;

    public Picture[] Pictures { get; set; } = [];
    /// <summary>Each takes one of them; the pictures are multiplied with it.</summary>
    public Color[] Colors { get; set; } = [Color.White];
    /// <summary>So many when it begins, and so many in each second after that.</summary>
    public int AtOnce { get; set; }
    public float PerSecond { get; set; }
    /// <summary>How long it throws; without end if 0.</summary>
    public float Seconds { get; set; }
    /// <summary>Plays as soon as the node is live.</summary>
    public bool PlaysAtOnce { get; set; } = true;
    /// <summary>They stay in the world where they are while the node moves on.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>Seconds.</summary>
    public Spread Life { get; set; } = 1;
    /// <summary>Units a second, and where to: degrees, 0 to the right, 90 up.</summary>
    public Spread Speed { get; set; }
    public Spread Direction { get; set; } = (0, 360);
    /// <summary>Units a second, each second; downwards.</summary>
    public float Gravity { get; set; }
    /// <summary>The share of its speed that one loses in a second.</summary>
    public float Drag { get; set; }
    /// <summary>Degrees, and degrees a second.</summary>
    public Spread Angle { get; set; }
    public Spread Spin { get; set; }
    /// <summary>At the beginning, and by how much it has grown at the end.</summary>
    public Spread Scale { get; set; } = 1;
    public float Growth { get; set; } = 1;
    /// <summary>The share of its life after which one begins to fade.</summary>
    public float FadesFrom { get; set; } = 0.6f;
    /// <summary>Tumbles like paper.</summary>
    public bool Flips { get; set; }

    /// <summary>So many of them do on a slow device.</summary>
    static float Share => Renderer.IsPlain ? 0.3f : 1;

    public bool IsPlaying { get; private set; }
    public int Count => living.Count;

    /// <summary>From the beginning. What is in the air flies on.</summary>
    public void Play()
    {
        (IsPlaying, elapsed, owed) = (true, 0, AtOnce * Share);
        Throw();
    }

    /// <summary>Throws no more.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear()
    {
        Stop();
        living.Clear();
    }

    protected internal override void WhenEnabled()
    {
        if (PlaysAtOnce) Play();
    }

    protected internal override void WhenDisabled() => Clear();

    protected internal override void EachFrame()
    {
        var delta = Frame.Delta;
        if (delta <= 0) return;
        Move(delta);
        if (!IsPlaying) return;
        elapsed += delta;
        // After a long sleep only those that would still be in the air.
        owed += PerSecond * Share * Math.Min(delta, Life.To);
        Throw();
        if (Seconds > 0 && elapsed >= Seconds || PerSecond <= 0) Stop();
    }

    void Move(float delta)
    {
        var kept = 0;
        var slower = MathF.Pow(1 - Math.Clamp(Drag, 0, 0.99f), delta);
        for (var i = 0; i < living.Count; i++)
        {
            var p = living[i];
            p.Age += delta;
            if (p.Age >= p.Life) continue;
            p.Speed = (p.Speed - new Vector2(0, Gravity * delta)) * slower;
            p.Place += p.Speed * delta;
            p.Angle += p.Spin * delta;
            living[kept++] = p;
        }
        living.RemoveRange(kept, living.Count - kept);
    }

    void Throw()
    {
        if (Pictures.Length == 0) return;
        for (; owed >= 1; owed--)
        {
            var size = Node.Size;
            var place = new Vector2(Dice.Range(0, size.X), Dice.Range(0, size.Y)) - Node.Pivot * size;
            var (sin, cos) = MathF.SinCos(Direction.Any * MathF.PI / 180);
            var speed = new Vector2(cos, sin) * Speed.Any;
            var scale = Scale.Any;
            if (StaysBehind)
            {
                var world = Node.ToWorld(new Vector3(place, 0));
                place = new Vector2(world.X, world.Y);
                scale *= Node.WorldScale.X;
            }
            living.Add(new Particle
            {
                Place = place, Speed = speed, Life = Life.Any, Angle = Angle.Any, Spin = Spin.Any, Scale = scale, Flip = Flips ? Dice.Range(4f, 9f) : 0,
                Picture = Dice.Range(0, Pictures.Length), Color = Dice.Range(0, Colors.Length)
            });
        }
    }

    internal override bool IsInvisible => living.Count == 0 || base.IsInvisible;
    internal override SKRect Reach => new(-3000, -3000, 3000, 3000);
    /// <summary>Each flies its own way.</summary>
    internal override float Way => float.MaxValue;

    internal override SKRect OnWindow
    {
        get
        {
            var space = Space;
            var largest = 0f;
            foreach (var picture in Pictures) largest = MathF.Max(largest, picture.Size.Length());
            var reach = largest / 2 * Flat.Scale(space) * Math.Max(1, Growth);
            var area = new SKRect(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
            foreach (var p in living)
            {
                var (at, radius) = (Flat.Point(space, p.Place.X, -p.Place.Y), reach * p.Scale);
                area.Union(new SKRect(at.X - radius, at.Y - radius, at.X + radius, at.Y + radius));
            }
            return area;
        }
    }

    /// <summary>Where their places are counted from, on the pixels of the window.</summary>
    SKMatrix Space => StaysBehind ? Screen.ToPixels : Flat.Join(OnScreen, SKMatrix.CreateTranslation(Node.Pivot.X * Node.Size.X, (1 - Node.Pivot.Y) * Node.Size.Y));

    private protected override void Prepare(Sprites kept)
    {
        if (sprites.Length != Pictures.Length) sprites = new Sprite[Pictures.Length];
        var scale = Screen.Scale * Math.Max(Scale.To, Scale.To * Growth);
        for (var i = 0; i < sprites.Length; i++) sprites[i] = kept.Of(Pictures[i], scale);
    }

    protected internal override void Draw(SKCanvas canvas, float alpha)
    {
        var brush = Run.Get<Brush>();
        var space = Space;
        foreach (var p in living)
        {
            var age = p.Age / p.Life;
            var fade = age <= FadesFrom ? 1 : (1 - age) / (1 - FadesFrom);
            var (picture, sprite) = (Pictures[p.Picture % Pictures.Length], sprites[p.Picture % sprites.Length]);
            var scale = p.Scale * (1 + (Growth - 1) * age) / sprite.Scale;
            var (sin, cos) = MathF.SinCos(-p.Angle * MathF.PI / 180);
            var flat = p.Flip == 0 ? 1 : MathF.Cos(p.Age * p.Flip);
            // Its middle on its place, turned and scaled about it.
            var (x, y) = (picture.Size.X / 2 * sprite.Scale, picture.Size.Y / 2 * sprite.Scale);
            float a = cos * scale, b = -sin * scale * flat, c = sin * scale, d = cos * scale * flat;
            canvas.SetMatrix(Flat.Join(space, new SKMatrix(a, b, p.Place.X - a * x - b * y, c, d, -p.Place.Y - c * x - d * y, 0, 0, 1)));
            brush.Draw(canvas, sprite, isCopy: false, brush.Image(Colors[p.Color % Colors.Length] * Color * Tint, alpha * fade));
        }
    }
}
