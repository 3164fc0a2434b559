using System.Numerics;

namespace Fennoway.Engine;

/// One of the many small things that an emitter throws.
struct Particle
{
    public Vector2 Place, Speed;
    public float Age, Life, Angle, Spin, Scale, Flip;
    public int Picture, Color;
}
