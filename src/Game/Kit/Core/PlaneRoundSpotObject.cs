using System.Numerics;

/// <summary>Gives the mesh on its node the shape of a disc, or of a ring. Nothing uses it yet.</summary>
public sealed class PlaneRoundSpotObject : Component
{
    public int divideCount = 36;
    public float innerRadius;
    public float outerRadius = 1;
    public Color innerColor = Color.White;
    public Color outerColor = Color.Black;

    bool IsRing => innerRadius > 0;

    public Color color { get => innerColor; set => Paint(value, value); }
    /// <summary>Fades out towards its edge.</summary>
    public Color colorOuterBlur { get => innerColor; set => Paint(value, value.Fade(0)); }

    protected override void WhenStarted() => BuildMesh();

    void Paint(Color inner, Color outer)
    {
        if (inner == innerColor) return;
        (innerColor, outerColor) = (inner, outer);
        BuildMesh();
    }

    public void BuildMesh() => Node.Get<Mesh>()?.Set(BuildVertices(), BuildTriangles(), BuildColors(), BuildUvs());

    /// <summary>A ring alternates inner and outer points; a disc ends with its centre.</summary>
    public Vector3[] BuildVertices() => IsRing
        ? [.. Steps.SelectMany(step => new[] { On(step, innerRadius), On(step, outerRadius) })]
        : [.. Steps.Select(step => On(step, outerRadius)), Vector3.Zero];

    public Vector2[] BuildUvs() => new Vector2[BuildVertices().Length];

    public int[] BuildTriangles()
    {
        var n = divideCount;
        return [.. Steps.SelectMany(i => (IsRing, i == n - 1) switch
        {
            (true, false) => new[] { 2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2 },
            (true, true) => [2 * i, 2 * i + 1, 1, 2 * i, 1, 0],
            (false, false) => [n, i, i + 1],
            (false, true) => [n, i, 0],
        })];
    }

    public Color[] BuildColors() => IsRing
        ? [.. Steps.SelectMany(_ => new[] { innerColor, outerColor })]
        : [.. Steps.Select(_ => outerColor), innerColor];

    IEnumerable<int> Steps => Enumerable.Range(0, divideCount);

    Vector3 On(int step, float radius)
    {
        var (sin, cos) = MathF.SinCos((step + 0.5f) * MathF.Tau / divideCount);
        return new Vector3(sin * radius, cos * radius, 0);
    }
}
