using System.Numerics;

namespace Fennoway.Engine;

/// <summary>One of the many small things that an emitter throws.</summary>
struct Particle
{
    public Vector2 Place, Speed;
    public float Age, Life, Angle, Spin, Scale, Flip;
    public int Picture, Color;
}
