using System.Numerics;
using KestromModule.PexoPool;
using Tessaro;

/// <summary>The picture of a kart: bright and standing when it is free, dull and low when it is not. The nose points down.</summary>
public sealed class KartHandler : Component
{
    /// <summary>The looks of all colours, drawn once.</summary>
    sealed class Looks
    {
        public readonly Picture[] inactMesh = Paint(bright: false), actMesh = Paint(bright: true);

        static Picture[] Paint(bool bright) => [.. Constants.UsableColors.Select(color => Picture.Art("kart", KartColors.Of(color, bright)))];
    }

    /// <summary>So that never more than two karts fidget at once.</summary>
    sealed class Fidgets
    {
        double last, lastButOne;

        public bool TryBegin()
        {
            if (Frame.Time - lastButOne < HopSeconds) return false;
            (lastButOne, last) = (last, Frame.Time);
            return true;
        }
    }

    public static readonly int Play = Animator.Id("Play"), Idle = Animator.Id("Idle");
    static readonly int Fidget = Animator.Id("Fidget");
    const float HopHeight = 14, HopSeconds = 0.28f;
    const float StartHeight = 12, StartSeconds = 0.2f;

    Image inactMeshFilter = null!, actMeshFilter = null!;
    Particles? smokeTrail;
    Animator animator = null!;

    /// <summary>Where its smoke comes from, above its middle.</summary>
    float tail = 30;
    /// <summary>Seconds between two hops of one that is eager, and their height.</summary>
    float patience, fidgetHeight = 8;
    double nextFidget;

    /// <summary>It could drive off, and hops now and then until it may.</summary>
    public bool IsEager
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            nextFidget = Frame.Time + patience;
        }
    }

    /// <summary>Each has a patience of its own.</summary>
    public static KartHandler Build()
    {
        var kart = Build(Constants.CellSize);
        kart.patience = 3.5f + 5 * (kart.Node.Id * 0.618f % 1);
        return kart;
    }

    /// <summary>Larger, driving up, and always eager to go on.</summary>
    public static KartHandler BuildLarge()
    {
        var kart = Build(126);
        kart.inactMeshFilter.Picture = kart.actMeshFilter.Picture = Picture.Art("kart-up", KartColors.Of(ColorIndex.Red));
        (kart.tail, kart.patience, kart.fidgetHeight, kart.IsEager) = (-50, 3, HopHeight, true);
        return kart;
    }

    /// <summary>The player's own on the map: it takes what lies on its way.</summary>
    public static Node BuildForMap()
    {
        var kart = BuildLarge();
        kart.Node.Add<Collider>(box => box.Size = new Vector2(70, 100));
        kart.Node.Add<Recycler>();
        return kart.Node;
    }

    static KartHandler Build(float size)
    {
        var root = new Node("Kart") { Extent = new Vector2(size) };
        var kart = root.Add<KartHandler>();
        kart.inactMeshFilter = Look("Inactive", size, Shade.Low);
        kart.actMeshFilter = Look("Active", size, Shade.High);
        kart.actMeshFilter.Node.Active = false;
        kart.animator = root.Add<Animator>().Has("Idle").Has("Play", () => kart.Hop(HopHeight)).Has("Fidget", () => kart.Hop(kart.fidgetHeight));
        root.Holds(kart.inactMeshFilter, kart.actMeshFilter);
        return kart;
    }

    static Image Look(string name, float size, Shadow shadow) =>
        new Node(name) { Extent = new Vector2(size) }.Add<Image>(image => (image.Shadow, image.Catches) = (shadow, false));

    /// <summary>By colour.</summary>
    public void SetMesh(int index)
    {
        var looks = Run.Get<Looks>();
        (inactMeshFilter.Picture, actMeshFilter.Picture) = (looks.inactMesh[index], looks.actMesh[index]);
    }

    public void SetActiveKart() => Show(active: true);
    public void SetInactiveKart() => Show(active: false);
    public void PlayIdleAnimation() => animator.Play(Play);

    /// <summary>Answers the finger in the very frame of the tap, before it has begun to drive.</summary>
    public void JumpOff()
    {
        animator.Play(Idle);
        Rise(StartHeight);
        new Tween(StartSeconds, null, t => Rise(StartHeight * (1 - t)), Node).With(Ease.InQuad);
    }

    void Show(bool active)
    {
        inactMeshFilter.Node.Active = !active;
        actMeshFilter.Node.Active = active;
        Rise(0);
        animator.Play(active ? Play : Idle);
    }

    /// <summary>What has left the exhaust stays in the air when the trail ends.</summary>
    public void SetSmokeTrail(bool enable)
    {
        if (enable) (smokeTrail ??= MakeTrail()).Play();
        else smokeTrail?.Stop();
    }

    Particles MakeTrail()
    {
        // Over the floor and below all that stands.
        var pipe = new Node("Smoke") { LocalPosition = new Vector3(0, tail, 4) };
        Node.Holds(pipe);
        pipe.ToBack();
        return pipe.Add<Particles>(trail =>
        {
            Kit.SmokeTrail(trail);
            trail.PlaysAtOnce = false;
        });
    }

    protected override void EachFrame()
    {
        if (!IsEager || Frame.Time < nextFidget || !Run.Get<Fidgets>().TryBegin()) return;
        nextFidget = Frame.Time + patience;
        animator.Play(Fidget);
    }

    /// <summary>Off the ground and down again, its shadow running away from it.</summary>
    Sequence Hop(float height) =>
        new Sequence(Node).Append(new Tween(HopSeconds, null, t => Rise(height * MathF.Sin(t * MathF.PI)), Node));

    void Rise(float height)
    {
        actMeshFilter.Node.LocalScale = new Vector3(1 + height * 0.007f);
        actMeshFilter.Shadow = Shade.High with { Right = Shade.High.Right + height * 0.5f, Down = Shade.High.Down + height * 0.9f };
    }

    protected override void WhenEnabled()
    {
        if (actMeshFilter.Node.Active) animator.Play(Play);
    }
}
