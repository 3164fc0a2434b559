using System.Numerics;

/// <summary>Gives the mesh on its node the shape of a rectangle. Nothing uses it yet.</summary>
public sealed class PlaneMeshObject : Component
{
    public Rect region = new(-1, -1, 2, 2);
    public Rect uv = new(0, 0, 1, 1);
    public Vector3 scale = Vector3.One;
    public Color[]? colors;

    public Color color
    {
        get => colors is { Length: > 0 } ? colors[0] : Color.White;
        set
        {
            if (colors == null || color == value) return;
            Array.Fill(colors, value);
            BuildMesh();
        }
    }

    protected override void WhenStarted() => BuildMesh();

    public void BuildMesh() => Node.Get<Mesh>()?.Set(
        [.. Corners(region).Select(corner => new Vector3(corner.X * scale.X, corner.Y * scale.Y, 0))],
        [0, 1, 3, 0, 3, 2],
        colors is { Length: 4 } ? colors : [],
        [.. Corners(uv)]);

    static Vector2[] Corners(Rect r) => [new(r.X, r.Y), new(r.X, r.Top), new(r.Right, r.Y), new(r.Right, r.Top)];
}
