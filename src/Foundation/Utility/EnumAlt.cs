namespace KestromModule.Utility;

/// <summary>An enumeration that others may add values to. The number alone decides whether two are equal.</summary>
public class EnumAlt<T> : IComparable, IEquatable<int>, IEquatable<EnumAlt<T>> where T : EnumAlt<T>
{
    readonly int val;
    readonly string name;

    protected EnumAlt(int val, string name) => (this.val, this.name) = (val, name);

    static int NumberOf(object? obj) => obj switch
    {
        EnumAlt<T> other => other.val,
        int number => number,
        _ => throw new ArgumentException(null, nameof(obj)),
    };

    public int CompareTo(object? obj) => val.CompareTo(NumberOf(obj));
    /// <summary>Refuses what is neither of this enumeration nor a number.</summary>
    public override bool Equals(object? obj) => val == NumberOf(obj);
    public bool Equals(int other) => val == other;
    public bool Equals(EnumAlt<T>? other) => val == other?.val;
    public override int GetHashCode() => val;
    public override string ToString() => name;

    public static bool operator ==(EnumAlt<T>? a, EnumAlt<T>? b) => a?.val == b?.val;
    public static bool operator !=(EnumAlt<T>? a, EnumAlt<T>? b) => !(a == b);
    public static bool operator ==(EnumAlt<T> a, int b) => a.val == b;
    public static bool operator !=(EnumAlt<T> a, int b) => a.val != b;
    public static explicit operator int(EnumAlt<T> a) => a.val;
    public static explicit operator EnumAlt<T>(int a) => new(a, "");
}
