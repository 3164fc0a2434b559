namespace KestromModule.Utility;

/// <summary>Nothing uses it yet.</summary>
public static class ComparableExtension
{
    /// <summary>The lower bound is tested first; the bounds are never compared with each other.</summary>
    public static T Clamp<T>(this T val, T min, T max) where T : IComparable<T> => val.CompareTo(min) < 0 ? min : val.ClampMax(max);
    public static T ClampMin<T>(this T val, T min) where T : IComparable<T> => val.CompareTo(min) < 0 ? min : val;
    public static T ClampMax<T>(this T val, T max) where T : IComparable<T> => val.CompareTo(max) <= 0 ? val : max;
    public static bool IsIn<T>(this T val, T min, T max) where T : IComparable<T> => val.CompareTo(min) >= 0 && val.CompareTo(max) <= 0;
    public static T Min<T>(this T val, params T[] others) where T : IComparable<T> => others.Append(val).Min()!;
    public static T Max<T>(this T val, params T[] others) where T : IComparable<T> => others.Append(val).Max()!;

    /// <summary>A half goes to the even neighbour.</summary>
    public static int RoundToInt(this float f) => (int)Math.Round((double)f);

    public static bool Approximately(this float f, float otherFlot) =>
        MathF.Abs(otherFlot - f) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(f), MathF.Abs(otherFlot)), float.Epsilon * 8);
}
