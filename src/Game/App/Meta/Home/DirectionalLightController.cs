using System.Numerics;

namespace Fennoway.Game;

/// The scene's light, which each page turns its own way. The drawings have their light in them, so nothing is lit by it yet.
public sealed class DirectionalLightController : SingletonComponent<DirectionalLightController>
{
    public void SetMainPageLight() => Node.LocalAngles = new Vector3(50, 20, 0);
    public void SetPlayPageLight() => Node.LocalAngles = new Vector3(60, 60, 0);
}
