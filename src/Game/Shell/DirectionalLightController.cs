using System.Numerics;

namespace Fennoway.Game;

/// <summary>The scene's light, which each page turns its own way. The drawings have their light in them: nothing is lit by it.</summary>
public sealed class DirectionalLightController : Component
{
    sealed class State { public DirectionalLightController? Instance; }

    public static DirectionalLightController? Instance => Run.Get<State>().Instance.OrNull();

    protected override void WhenCreated() => Run.Get<State>().Instance = this;

    public void SetMainPageLight() => Node.LocalAngles = new Vector3(50, 20, 0);
    public void SetPlayPageLight() => Node.LocalAngles = new Vector3(60, 60, 0);
}
