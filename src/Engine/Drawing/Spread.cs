namespace Fennoway.Engine;

/// <summary>A value that differs from one to the next: anything between two numbers.</summary>
public readonly record struct Spread(float From, float To)
{
    public float Any => From == To ? From : Dice.Range(From, To);
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float From, float To) span) => new(span.From, span.To);
}
