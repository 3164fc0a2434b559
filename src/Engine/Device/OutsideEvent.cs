namespace Fennoway.Engine;

/// <summary>Something that the game has told a vendor's kit. Its values are texts and real numbers.</summary>
public sealed record OutsideEvent(string Name, IReadOnlyDictionary<string, object> Values)
{
    public override string ToString() => $"{Name} {Json.Write(Values)}";
}
