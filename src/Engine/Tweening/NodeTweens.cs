using System.Numerics;

namespace Fennoway.Engine;

/// Tweens of a node's place, size and turn. Each starts where the node is when the tween starts.
public static class NodeTweens
{
    /// To a place from the anchor.
    public static Tween MoveTo(this Node n, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.Anchored, (a, t) => n.Anchored = Vector2.Lerp(a, to, t));

    public static Tween MoveLocalTo(this Node n, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.LocalPosition, (a, t) => n.LocalPosition = Vector3.Lerp(a, to, t));

    public static Tween MoveWorldTo(this Node n, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.Position, (a, t) => n.Position = Vector3.Lerp(a, to, t));

    public static Tween ScaleTo(this Node n, float to, float seconds, Ease ease = Ease.OutQuad) => n.ScaleTo(new Vector3(to), seconds, ease);

    public static Tween ScaleTo(this Node n, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.LocalScale, (a, t) => n.LocalScale = Vector3.Lerp(a, to, t));

    public static Tween SizeTo(this Node n, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.Size, (a, t) => n.Size = Vector2.Lerp(a, to, t));

    /// The shorter way round.
    public static Tween TurnTo(this Node n, Vector3 degrees, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.LocalTurn, (a, t) => n.LocalTurn = Quaternion.Slerp(a, Angles.Turn(degrees), t));

    /// By so many degrees, also beyond a full turn.
    public static Tween TurnBy(this Node n, Vector3 degrees, float seconds, Ease ease = Ease.OutQuad) =>
        Way(n, seconds, ease, () => n.LocalAngles, (a, t) => n.LocalAngles = a + degrees * t);

    static Tween Way<T>(Node n, float seconds, Ease ease, Func<T> read, Action<T, float> set) where T : struct
    {
        T from = default;
        return new Tween(seconds, () => from = read(), t => set(from, t), n).With(ease);
    }
}
