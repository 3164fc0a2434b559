using System.Numerics;

namespace Tessaro;

/// <summary>Keeps facing the viewer, however the piece that carries it turns.</summary>
sealed class Upright : Component
{
    protected override void WhenEnabled() => Face();
    protected override void LateInFrame() => Face();

    void Face() => Node.Turn = Quaternion.Identity;
}
