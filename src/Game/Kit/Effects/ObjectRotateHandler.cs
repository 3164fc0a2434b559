using System.Numerics;

namespace Fennoway.Game;

/// Lays down what was built standing.
public sealed class ObjectRotateHandler : Component
{
    protected override void WhenCreated() => Node.LocalAngles = new Vector3(-90, 0, 0);
}
