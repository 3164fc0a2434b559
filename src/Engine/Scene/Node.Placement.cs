using System.Numerics;

namespace Fennoway.Engine;

// x to the right, y up, +z away from the viewer; a positive turn about z is anticlockwise.
public sealed partial class Node
{
    Vector2 anchored, anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), extent;
    float z;
    Quaternion turn = Quaternion.Identity;
    Vector3 scale = Vector3.One;

    // Worked out on demand; a clean node has clean ancestors.
    bool stale = true;
    Vector2 size, anchorPoint;
    Matrix4x4 world;

    /// <summary>Where the rectangle is tied to the parent's, as shares of its width and height; apart, it stretches with it.</summary>
    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; Touch(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; Touch(); } }
    /// <summary>The point of the rectangle that is placed, turned and scaled about; (0, 0) is its lower left corner.</summary>
    public Vector2 Pivot { get => pivot; set { pivot = value; Touch(); } }
    /// <summary>The pivot's place from the anchor.</summary>
    public Vector2 Anchored { get => anchored; set { anchored = value; Touch(); } }
    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 Extent { get => extent; set { extent = value; Touch(); } }

    /// <summary>Width and height; setting it changes the extent.</summary>
    public Vector2 Size
    {
        get { Settle(); return size; }
        set { Settle(); Extent = extent + value - size; }
    }

    public Vector3 LocalPosition
    {
        get { Settle(); return new Vector3(anchorPoint + anchored, z); }
        set { Settle(); anchored = new Vector2(value.X, value.Y) - anchorPoint; z = value.Z; Touch(); }
    }

    public Quaternion LocalTurn { get => turn; set { turn = value; Touch(); } }
    /// <summary>Degrees from 0 to 360, turned about z, then x, then y.</summary>
    public Vector3 LocalAngles { get => Angles.Of(turn); set => LocalTurn = Angles.Turn(value); }
    public Vector3 LocalScale { get => scale; set { scale = value; Touch(); } }

    /// <summary>From this node's space to the world's.</summary>
    public Matrix4x4 World { get { Settle(); return world; } }

    public Vector3 Position
    {
        get { Settle(); return world.Translation; }
        set => LocalPosition = Parent == null ? value : Parent.FromWorld(value);
    }

    public Quaternion Turn
    {
        get => Parent == null ? turn : Quaternion.Normalize(Parent.Turn * turn);
        set => LocalTurn = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Turn) * value);
    }

    /// <summary>In degrees from 0 up to 360.</summary>
    public Vector3 WorldAngles => Angles.Of(Turn);

    /// <summary>Exact while no ancestor is turned and stretched at once.</summary>
    public Vector3 WorldScale => Parent == null ? scale : Parent.WorldScale * scale;

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 FromWorld(Vector3 point) =>
        Matrix4x4.Invert(World, out var back) ? Vector3.Transform(point, back) : Vector3.Zero;

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public Vector3[] WorldCorners()
    {
        var low = -pivot * Size;
        var high = low + size;
        return [ToWorld(new(low, 0)), ToWorld(new(low.X, high.Y, 0)), ToWorld(new(high, 0)), ToWorld(new(high.X, low.Y, 0))];
    }

    void Place(Vector3 position, Quaternion worldTurn, Vector3 worldScale)
    {
        var above = Parent?.WorldScale ?? Vector3.One;
        // Under a parent of no size no place in the world can be kept.
        scale = new Vector3(Share(worldScale.X, above.X), Share(worldScale.Y, above.Y), Share(worldScale.Z, above.Z));
        Turn = worldTurn;
        Position = position;
    }

    static float Share(float whole, float part) => part == 0 ? 1 : whole / part;

    /// <summary>Marks this node and all below it to be worked out again.</summary>
    void Touch()
    {
        if (stale) return;
        Frame.CheckThread();
        Spoil();
    }

    void Spoil()
    {
        if (stale) return;
        stale = true;
        foreach (var child in children) child.Spoil();
    }

    void Settle()
    {
        if (!stale) return;
        var parentSize = Vector2.Zero;
        if (Parent is { } p)
        {
            p.Settle();
            parentSize = p.size;
            anchorPoint = (anchorMin + (anchorMax - anchorMin) * pivot - p.pivot) * parentSize;
        }
        else anchorPoint = Vector2.Zero;
        size = extent + (anchorMax - anchorMin) * parentSize;
        world = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(turn)
            * Matrix4x4.CreateTranslation(new Vector3(anchorPoint + anchored, z));
        if (Parent != null) world *= Parent.world;
        stale = false;
    }
}
