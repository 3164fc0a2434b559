using System.Numerics;

namespace Tessaro;

/// <summary>Makes the play view smaller on screens that are narrower than it was laid out for.</summary>
public sealed class PlayViewScaler : Component
{
    const float ReferenceAspectRatio = 0.46153846f;

    Vector3 originScale;

    protected override void WhenStarted()
    {
        originScale = Node.LocalScale;
        Refresh();
        Screen.Resized += Refresh;
    }

    protected override void WhenDestroyed() => Screen.Resized -= Refresh;

    void Refresh() => Node.LocalScale = originScale * MathF.Min(1, Screen.Size.X / Screen.Size.Y / ReferenceAspectRatio);
}
