using System.Numerics;

namespace Fennoway.Engine;

/// <summary>How a picture lies on its surface: values by the names under which effects know them.</summary>
public sealed class Material
{
    readonly Dictionary<string, Vector2> offsets = [], tilings = [];
    readonly Dictionary<string, float> numbers = [];

    /// <summary>The part of the picture at the surface's lower left, in shares of the picture.</summary>
    public Vector2 OffsetOf(string texture) => offsets.GetValueOrDefault(texture);
    public void SetOffset(string texture, Vector2 offset) => offsets[texture] = offset;

    /// <summary>How often the picture is repeated over the surface, across and upwards.</summary>
    public Vector2 TilingOf(string texture) => tilings.GetValueOrDefault(texture, Vector2.One);
    public void SetTiling(string texture, Vector2 tiling) => tilings[texture] = tiling;

    public float Number(string name) => numbers.GetValueOrDefault(name);
    public void SetNumber(string name, float value) => numbers[name] = value;

    /// <summary>For one that is to change alone.</summary>
    public Material Copy()
    {
        var copy = new Material();
        foreach (var (name, offset) in offsets) copy.offsets[name] = offset;
        foreach (var (name, tiling) in tilings) copy.tilings[name] = tiling;
        foreach (var (name, number) in numbers) copy.numbers[name] = number;
        return copy;
    }
}
