using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Ways that are more than a straight line.</summary>
public static class PathTweens
{
    /// <summary>Through points of the world, straight from one to the next, at one speed but for the ease.
    /// Tells the number of each point when it sets off towards it, and the number of points when it has arrived.</summary>
    public static Tween MoveAlong(this Node n, IReadOnlyList<Vector3> points, float seconds, Ease ease = Ease.OutQuad, Action<int>? onPoint = null)
    {
        Vector3[] stops = [];
        float[] reached = [];
        var told = -1;
        return new Tween(seconds, Begin, Move, n).With(ease);

        void Begin()
        {
            stops = [n.Position, .. points];
            reached = new float[stops.Length];
            for (var i = 1; i < stops.Length; i++) reached[i] = reached[i - 1] + Vector3.Distance(stops[i - 1], stops[i]);
        }

        void Move(float t)
        {
            var way = t * reached[^1];
            var next = 1;
            while (next < stops.Length && (t >= 1 || reached[next] < way)) next++;
            n.Position = next == stops.Length ? stops[^1] : Between(next, way);
            told = Math.Min(told, next - 1); // on the way back it forgets, so that each round tells again
            while (told < next - 1)
            {
                told++;
                onPoint?.Invoke(told);
            }
        }

        Vector3 Between(int next, float way)
        {
            var length = reached[next] - reached[next - 1];
            return Vector3.Lerp(stops[next - 1], stops[next], length > 0 ? (way - reached[next - 1]) / length : 1);
        }
    }

    /// <summary>To a local place in hops of that height.</summary>
    public static Tween JumpTo(this Node n, Vector3 to, float height, float seconds, int hops = 1, Ease ease = Ease.Linear) =>
        n.Way(seconds, ease, () => n.LocalPosition, (from, t) =>
        {
            var hop = t * hops % 1;
            n.LocalPosition = Vector3.Lerp(from, to, t) + Vector3.UnitY * (4 * height * hop * (1 - hop));
        });

    /// <summary>Out by so much and back, swinging less and less.</summary>
    public static Tween PunchTurn(this Node n, Vector3 degrees, float seconds, int swings = 10) =>
        n.Way(seconds, Ease.Linear, () => n.LocalAngles, (from, t) => n.LocalAngles = from + degrees * Swing(t, swings));

    static float Swing(float t, int swings) => t >= 1 ? 0 : MathF.Sin(t * swings * MathF.PI) * (1 - t);
}
