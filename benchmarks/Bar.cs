namespace Fennoway.Benchmarks;

/// <summary>One line of the table: what is measured, what it is to reach, and the measuring itself.</summary>
sealed record Bar(string What, Reach Reach, Func<double> Measure);

/// <summary>A figure with its unit. Most are to stay under it, rates are to come up to it.</summary>
readonly record struct Reach(double Value, string Unit, bool IsLeast = false)
{
    public static Reach AtMost(double value, string unit) => new(value, unit);
    public static Reach AtLeast(double value, string unit) => new(value, unit, true);

    public bool Holds(double measured) => IsLeast ? measured >= Value : measured <= Value;
    public override string ToString() => $"{(IsLeast ? "at least" : "at most")} {Value:0.##} {Unit}";
}
