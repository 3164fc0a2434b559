using System.Numerics;

namespace Fennoway.Game;

/// <summary>Lays down what was built standing. Nothing uses it yet.</summary>
public sealed class ObjectRotateHandler : Component
{
    protected override void WhenCreated() => Node.LocalAngles = new Vector3(-90, 0, 0);
}
