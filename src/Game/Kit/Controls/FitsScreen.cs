using System.Numerics;

namespace Fennoway.Game;

/// <summary>Makes its node smaller where the screen is narrower than what it holds.</summary>
public sealed class FitsScreen : Component
{
    public float Width { get; set; }

    protected override void WhenEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void WhenDisabled() => Screen.Resized -= Fit;

    void Fit() => Node.LocalScale = new Vector3(MathF.Min(1, Screen.Size.X / Width));
}
