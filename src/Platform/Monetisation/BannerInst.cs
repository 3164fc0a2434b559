namespace Pexmora.Promotion;

/// The ad at the lower edge of the screen.
public sealed class BannerInst
{
    public bool IsLoaded => false;
}
