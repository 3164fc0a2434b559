using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Tweens of one axis, which leave the others to whoever moves them.</summary>
public static class AxisTweens
{
    const int X = 0, Y = 1, Z = 2;

    public static Tween MoveXTo(this Node n, float to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Axis(X, to, seconds, ease, () => new(n.Anchored, 0), v => n.Anchored = new(v.X, v.Y));
    public static Tween MoveYTo(this Node n, float to, float seconds, Ease ease = Ease.OutQuad) =>
        n.Axis(Y, to, seconds, ease, () => new(n.Anchored, 0), v => n.Anchored = new(v.X, v.Y));

    public static Tween MoveLocalYTo(this Node n, float to, float seconds, Ease ease = Ease.OutQuad) => n.Local(Y, to, seconds, ease);
    public static Tween MoveLocalZTo(this Node n, float to, float seconds, Ease ease = Ease.OutQuad) => n.Local(Z, to, seconds, ease);

    static Tween Local(this Node n, int axis, float to, float seconds, Ease ease) =>
        n.Axis(axis, to, seconds, ease, () => n.LocalPosition, v => n.LocalPosition = v);

    static Tween Axis(this Node n, int axis, float to, float seconds, Ease ease, Func<Vector3> read, Action<Vector3> set) =>
        n.Way(seconds, ease, () => read()[axis], (from, t) => set(read().WithElement(axis, from + (to - from) * t)));
}
