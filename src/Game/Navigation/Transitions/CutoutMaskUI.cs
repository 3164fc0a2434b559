namespace KestromModule.Ombrel;

/// <summary>An image that is seen only where the mask around it is not.</summary>
public sealed class CutoutMaskUI : Image
{
    protected override void WhenEnabled() => Node.Above<Mask>()?.ShowsOutside = true;
}
