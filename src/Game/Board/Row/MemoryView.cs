using System.Numerics;

namespace Tessaro;

/// <summary>A slot of the row. It holds one piece at most; a piece that it lets go stays where it is until its next owner takes it.</summary>
public sealed class MemoryView : Component
{
    const float SecondsPerUnit = 0.0013f;
    /// <summary>How pieces stand in the row, and karts everywhere: the nose down.</summary>
    public static readonly Vector3 Parked = new(0, 0, -180);

    Particles? particle;

    /// <summary>A piece rests in its middle.</summary>
    public Node CellRoot { get; private set; } = null!;
    /// <summary>The visible frame.</summary>
    public Node Slot { get; private set; } = null!;
    public Animator Animator { get; private set; } = null!;
    public View View { get; set; } = null!;
    public EntityView? EntityView { get; set; }
    public int Index { get; set; }
    /// <summary>Of a piece in it, beside its size on the board.</summary>
    public float PieceScale { get; private set; }
    public bool IsEmpty => EntityView == null;

    public static MemoryView Build(float width, float height, float pieceScale, Picture frame)
    {
        var warning = Kit.Art("slot-warning");
        (warning.Color, warning.Node.LocalPosition) = (Color.Clear, new Vector3(0, 0, -1));
        var slot = new Node("Slot").Fill();
        slot.Add<Image>(image => (image.Picture, image.Catches) = (frame, false));
        // Pieces lie nearer than every frame, so that they can pass over the neighbours' slots.
        var cell = new Node("Cell") { LocalPosition = new Vector3(0, 1, -MemoryRow.Depth) };
        var root = Kit.Box(width, height, slot, warning, cell);
        root.Name = "MemoryView";
        root.Add<LayoutItem>();
        var view = root.Add<MemoryView>();
        (view.CellRoot, view.Slot, view.PieceScale) = (cell, slot, pieceScale);
        view.particle = cell.Add<Particles>(sparks =>
        {
            Kit.Sparks(sparks, 14);
            sparks.PlaysAtOnce = false;
        });
        view.Animator = root.Add<Animator>()
            .Has("Idle", () => new Sequence(root).Append(warning.FadeTo(0, 0.2f)))
            .Has("Play", () => Blink(root, warning));
        return view;
    }

    static Sequence Blink(Node root, Image warning)
    {
        warning.Color = Color.White.Fade(0.4f);
        var blink = new Sequence(root).Append(warning.FadeTo(1, 0.5f, Ease.InOutSine));
        blink.Loop(backAndForth: true);
        return blink;
    }

    public void Initialize(View view, int index)
    {
        (View, Index) = (view, index);
        RemoveEntity(destroy: true, immediately: true, delay: 0);
    }

    /// <summary>The delay is in milliseconds.</summary>
    public void RemoveEntity(bool destroy, bool immediately, float delay)
    {
        if (destroy) EntityView.OrNull()?.DestroyAsync(immediately, delay).Forget();
        EntityView = null;
    }

    public Task AddAndMoveEntityAsync(EntityView entityView, bool immediately, float durationMultipler)
    {
        EntityView = entityView;
        return BringAsync(entityView, immediately, durationMultipler);
    }

    /// <summary>Brings a piece here that leaves again at once; the slot stays its owner's.</summary>
    public Task WelcomeAsync(EntityView guest) => BringAsync(guest, immediately: false, durationMultipler: 1);

    async Task BringAsync(EntityView entityView, bool immediately, float durationMultipler)
    {
        using var moving = View.Animations.Begin();
        var drive = Drive(entityView, durationMultipler, out var turns);
        if (immediately)
        {
            drive.Complete();
            turns.Complete();
        }
        await drive;
        EntityView.OrNull()?.StopMoveEffect();
    }

    /// <summary>Turns to the slot, drives there and turns its nose down. Whatever it was doing ends where it is.</summary>
    Tween Drive(EntityView entityView, float durationMultipler, out Sequence turns)
    {
        var piece = entityView.Node;
        Tween.Kill(piece);
        piece.SetParent(CellRoot);
        piece.LocalScale = Vector3.One;
        var way = piece.LocalPosition.Length();
        var seconds = way * SecondsPerUnit * durationMultipler;
        turns = new Sequence(piece);
        turns.Named(piece);
        if (way * way >= View.AtRest)
        {
            turns.Insert(0, Rotate(piece));
            entityView.PlayMoveEffect();
        }
        turns.Insert(seconds, piece.TurnTo(Parked, 0.15f));
        entityView.ResizeTo(PieceScale, seconds);
        return piece.MoveLocalTo(Vector3.Zero, seconds, Ease.OutSine).Named(piece);
    }

    /// <summary>Blinks while it is the last one that is free, or none is.</summary>
    public void Warn(bool isShort)
    {
        var wanted = isShort ? View.Play : View.Idle;
        if (Animator.Current == null || Animator.Id(Animator.Current) != wanted) Animator.Play(wanted);
    }

    public void PlayParticle() => particle?.Play();

    /// <summary>Its nose towards the slot.</summary>
    Tween Rotate(Node piece)
    {
        var way = CellRoot.Position - piece.Position;
        return piece.TurnTo(new Vector3(0, 0, -MathF.Atan2(way.X, way.Y) * 180 / MathF.PI), 0.05f);
    }
}
