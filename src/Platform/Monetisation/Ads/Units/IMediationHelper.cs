namespace Pexmora.Promotion;

/// What brings the ads of several networks under one roof.
public interface IMediationHelper
{
    void Initialize();
    void SetAdsMuted(bool muted);
    int GetBannerHeightInPixel(AdSize adSize);
}
