/*
 * Loads, shows and hides the one banner held in BannerInst. RunBannerAds starts the load, and
 * ShowLoaded puts the banner on screen when the load succeeds. The other methods act on the same
 * instance and cope with its absence.
 */
namespace Pexmora.Promotion;

// The strip below the board.
public sealed partial class AdManager
{
    void RunBannerAds()
    {
        Debugger.Log("AdManager.RunBannerAds");
        if (!IsThere(BannerInst, "RunBannerAds BannerInst")) return;
        var banner = BannerInst;
        banner.Initialize();
        if (banner.IsLoadable) banner.Load(isLoaded => ShowLoaded(banner, isLoaded));
    }

    static void ShowLoaded(Banner banner, bool isLoaded)
    {
        Debugger.Log("BannerInst.Load::Callback from AdManager.RunBannerAds"
            + $"::success:{isLoaded},BannerInst.IsLoaded:{banner.IsLoaded}, BannerInst.IsHidden:{banner.IsHidden}");
        // A banner that was hidden while it was loading must not appear when the load ends.
        if (isLoaded && banner is { IsLoaded: true, IsHidden: false }) banner.Show();
    }

    public void ShowBanner()
    {
        Debugger.Log("AdManager.ShowBanner");
        if (BannerInst == null) Debugger.Assert(false, "AdManager.ShowBanner : Banner Instance is null");
        else if (BannerInst.IsLoaded) BannerInst.Show();
        else Debugger.Log("AdManager.ShowBanner : The banner hasn't loaded yet!");
    }

    public void HideBanner()
    {
        Debugger.Log("AdManager.HideBanner");
        if (BannerInst == null) Debugger.Log("AdManager.HideBanner : Banner Instance is null");
        else BannerInst.Hide();
    }

    public void BannerReload()
    {
        if (Running) BannerInst?.Reload();
        else Debugger.Log("AdManager.BannerReload Running is false");
    }

    public static int GetBannerHeightInPixel()
    {
        // Without a mediation helper the height is 0; without a configuration the helper is asked
        // about AdSize.None.
        return IsThere(My.MediationHelper, "GetBannerHeightInPixel mediationHelper")
            ? My.MediationHelper.GetBannerHeightInPixel(Config?.bannerSize ?? AdSize.None)
            : 0;
    }
}
