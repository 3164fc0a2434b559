using System.Numerics;
using KestromModule.PexoPool;

namespace Fennoway.Game;

/// <summary>Stands on the step that the player has reached, and rolls to the next one. At the end of the road it falls into a slot of its
/// own.</summary>
public sealed class WinstreakTire : Component
{
    const float Sunk = 0.7f;

    Animator animator = null!;
    Node body = null!, slot = null!;
    Particles shine = null!;

    public Node tireRotation { get; private set; } = null!;

    public static Node Build()
    {
        var root = Kit.Box(0, 0);
        root.Add<Recycler>();
        var tire = root.Add<WinstreakTire>();
        tire.slot = Kit.Art("slot", 1.18f, Shade.Near).At(0, -1);
        tire.body = Kit.Box(0, 0, tire.tireRotation = Kit.Art("tyre", 0.98f, Shade.High).Turned(-20));
        tire.shine = new Node("Shine").Add<Particles>(p => Kit.Sparks(p, 14));
        tire.shine.PlaysAtOnce = false;
        tire.animator = root.Add<Animator>().Has("idle", tire.Stand).Has("move", tire.Roll).Has("1slot", tire.Fall).Has("1slotIdle", tire.Lie);
        return root.Holds(tire.slot, tire.body, tire.shine);
    }

    public void PlayIdle() => animator.Play("idle");
    public void PlayDownIdle() => animator.Play("1slotIdle");

    public void PlayMove()
    {
        SimpleSound.Play(SoundName.tire_rolling);
        animator.Play("move");
    }

    public async Task PlayDownAsync()
    {
        SimpleSound.Play(SoundName.tire_fall);
        animator.Play("1slot");
        await Frame.Delay(1500);
        if (!IsAlive) return;
        SimpleSound.Play(SoundName.tire_shine);
        shine.Play();
        await Frame.Delay(500);
    }

    Sequence Stand() => Show(slotScale: 0, bodyScale: 1);
    Sequence Lie() => Show(slotScale: 1, bodyScale: Sunk);

    Sequence Show(float slotScale, float bodyScale)
    {
        (slot.LocalScale, body.LocalScale, body.Anchored) = (new Vector3(slotScale), new Vector3(bodyScale), Vector2.Zero);
        return new Sequence(Node);
    }

    /// <summary>It leaves the ground a little.</summary>
    Sequence Roll() => Stand()
        .Append(body.MoveYTo(7, 0.15f)).Append(body.MoveYTo(0, 0.15f, Ease.InQuad))
        .Append(body.MoveYTo(4, 0.12f)).Append(body.MoveYTo(0, 0.12f, Ease.InQuad));

    /// <summary>Up, while the slot opens below it, and down into it.</summary>
    Sequence Fall() => Stand()
        .Append(body.ScaleTo(1.2f, 0.45f)).Join(body.MoveYTo(20, 0.45f))
        .Join(slot.ScaleTo(1, 0.45f, Ease.OutBack))
        .Pause(0.15f)
        .Append(body.ScaleTo(Sunk, 0.3f, Ease.InQuad)).Join(body.MoveYTo(0, 0.3f, Ease.InQuad))
        .Append(body.MoveYTo(9, 0.12f)).Append(body.MoveYTo(0, 0.12f, Ease.InQuad));
}
