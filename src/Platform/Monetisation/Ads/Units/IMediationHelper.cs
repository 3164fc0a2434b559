namespace Pexmora.Promotion;

/// <summary>What brings the ads of several networks under one roof.</summary>
public interface IMediationHelper
{
    void Initialize();
    void SetAdsMuted(bool muted);
    int GetBannerHeightInPixel(AdSize adSize);
}
