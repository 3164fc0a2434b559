using System.Numerics;

namespace Fennoway.Game;

/// <summary>The hand that points. Its tip is where its node is.</summary>
public sealed class Finger : Component
{
    static readonly Vector2 Rests = new(22, -51), Back = new(18, -48);

    Group? canvasGroup;
    Node hand = null!;

    public Group CanvasGroup => canvasGroup ??= Node.GetOrAdd<Group>();

    public static Finger Build() => Kit.Box(0, 0).Add<Finger>(finger => finger.Holds(finger.hand = Kit.Finger().At(Rests.X, Rests.Y)));

    /// <summary>Back and forth again: the eye follows it to where it points.</summary>
    public void Jump()
    {
        Tween.Kill(hand);
        _ = new Sequence(hand).Append(hand.MoveTo(Rests + Back, 0.14f)).Append(hand.MoveTo(Rests, 0.26f, Ease.OutBack));
    }
}
