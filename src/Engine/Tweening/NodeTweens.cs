using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Tweens of a node's place, size and turn. Each starts where the node is when the tween starts.</summary>
public static class NodeTweens
{
    /// <summary>To a place from the anchor.</summary>
    public static Tween MoveTo(this Node n, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.Anchored, (from, t) => n.Anchored = Vector2.Lerp(from, to, t));

    public static Tween MoveLocalTo(this Node n, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.LocalPosition, (from, t) => n.LocalPosition = Vector3.Lerp(from, to, t));

    public static Tween MoveWorldTo(this Node n, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.Position, (from, t) => n.Position = Vector3.Lerp(from, to, t));

    public static Tween ScaleTo(this Node n, float to, float seconds, Ease ease = Ease.OutQuad) => n.ScaleTo(new Vector3(to), seconds, ease);

    public static Tween ScaleTo(this Node n, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.LocalScale, (from, t) => n.LocalScale = Vector3.Lerp(from, to, t));

    public static Tween SizeTo(this Node n, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.Size, (from, t) => n.Size = Vector2.Lerp(from, to, t));

    /// <summary>The shorter way round.</summary>
    public static Tween TurnTo(this Node n, Vector3 degrees, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.LocalAngles, (from, t) => n.LocalAngles = from + Angles.Shorter(degrees - from) * t);

    /// <summary>By so many degrees, also beyond a full turn.</summary>
    public static Tween TurnBy(this Node n, Vector3 degrees, float seconds, Ease ease = Ease.OutQuad) =>
        n.Way(seconds, ease, () => n.LocalAngles, (from, t) => n.LocalAngles = from + degrees * t);

    internal static Tween Way<T>(this Node n, float seconds, Ease ease, Func<T> read, Action<T, float> set) where T : struct
    {
        T from = default;
        return new Tween(seconds, () => from = read(), t => set(from, t), n).With(ease);
    }
}
