/*
 * Sets up the ad units from the configuration, then starts and stops the advertising. Initialize
 * classifies the device, creates a unit for each order that isn't off and starts mediation either
 * at once or a frame later. Videos are loaded ahead there, since they don't depend on Run. Run
 * comes afterwards: it chooses the kinds to use, starts the banner and loads interstitials ahead.
 * Stop clears Running, which blocks interstitials but leaves videos possible.
 */
namespace Pexmora.Promotion;

// From the platform's start to the moment when ads may come, and their end.
public sealed partial class AdManager
{
    const int LittleMemory = 2048;

    int mode = AdManagerMode.All;
    bool useVideo, useInterstitial, useBanner;

    /// <summary>
    /// Subscribed from construction, so a return from the background can arrive before Initialize;
    /// Running is what holds interstitials back until then.
    /// </summary>
    public AdManager() => Platform.OnEnterFromApplicationPause += OnEnterFromApplicationPauseEvent;

    public void Initialize() => InitializeAsync().Forget();

    async Task InitializeAsync()
    {
        Debugger.Log("kestromplatform.promotion-base :: AdManager Awake Start");
        My.Instance = this;
        // Has to come before the loading below, which depends on the device's status.
        ClassifyDevice();
        My.Config = Configuration.GetConfig();
        // Without a configuration there are no units and no mediation, and Stop isn't tied to the
        // user's code.
        if (!IsThere(Config, "Awake configuration")) return;
        Profile.OnSetEduUserCode += Stop;
        // With Awake timing, mediation starts before the units are created; with Start timing,
        // after them and one frame later.
        if (My.Timing == MediationInitTiming.Awake) StartMediation();
        foreach (var order in Config.order.Where(order => !order.IsOff)) CreateAdsInstance(order);
        if (useVideo && AdAllowedStatus == AdAllowedType.ALL) RunVideoAds();
        Debugger.Log("kestromplatform.promotion-base :: AdManager Awake End");
        await Frame.Next();
        Debugger.Log("kestromplatform.promotion-base :: AdManager Start Start");
        if (My.Timing == MediationInitTiming.Start) StartMediation();
        Debugger.Log("kestromplatform.promotion-base :: AdManager Start End");
    }

    static void ClassifyDevice()
    {
        var memory = Device.Info.MemoryMegabytes;
        // On Android, 1500 megabytes gives RESTRICTED and 2048 gives ALL. Other platforms keep the
        // status they had.
        if (KestromPlatform.Core.ApplicationUtil.IsAndroid) My.Allowed = memory < LittleMemory ? AdAllowedType.RESTRICTED : AdAllowedType.ALL;
        Debugger.Log($"Called AdManager.Initialize() Set AdAllowedType to {AdAllowedStatus}(systemMemorySize={memory})");
    }

    static void StartMediation()
    {
        Debugger.Log("kestromplatform.promotion-base :: AdManager MediationHelper Initialize");
        My.MediationHelper?.Initialize();
    }

    /// <summary>A later unit of the same kind takes the place of an earlier one.</summary>
    void CreateAdsInstance(Order order)
    {
        // Each case also sets the flag of its kind, which Run keeps when its mode is All.
        switch (order.adType)
        {
            case AdType.INTERSTITIAL:
                (useInterstitial, InterstitialInst) = (true, Interstitial.Create(order.adNetwork, order.primaryKey, order.placementID));
                break;
            case AdType.VIDEO:
                (useVideo, VideoInst) = (true, Video.Create(order.adNetwork, order.primaryKey, order.placementID));
                break;
            case AdType.BANNER:
                (useBanner, BannerInst) = (true, Banner.Create(order.adNetwork, order.primaryKey, Config!.bannerSize));
                break;
            default:
                Debugger.Assert(false, $"AdManager.CreateAdsInstance {order.adType} is not supported");
                break;
        }
    }

    /// <param name="m">What there is to be: see `AdManagerMode`.</param>
    public void Run(int m = AdManagerMode.All)
    {
        Debugger.Log("AdManager.Run");
        Debugger.Assert(m is > 0 and <= AdManagerMode.All, $"AdManager.Run {m} is not AdType");
        // A refusal leaves Running, the mode and the flags as they were.
        if (WhyNotRun() is { } reason)
        {
            Debugger.Assert(!Running, "AdManager.Run Already Running!");
            Debugger.Log(reason);
            return;
        }
        (Running, mode) = (true, m);
        TellIfMissing(Config, "Run configuration");
        Debugger.Log($"AdManager.Run - Mode : {m} Ads Type");
        // All keeps the kinds that the orders set. Any other mode overwrites the flags, so it can
        // switch on a kind that has no unit; the IsThere checks catch that later.
        if (mode != AdManagerMode.All)
            (useVideo, useInterstitial, useBanner) = (Has(AdManagerMode.Video), Has(AdManagerMode.Interstitial), Has(AdManagerMode.Banner));
        Debugger.Log($"AdManager.Run use Video : {useVideo}, Interstiial : {useInterstitial}, Banner : {useBanner}");
        // The video loaded ahead in InitializeAsync is given up if this mode has no use for it.
        if (!useVideo) VideoInst?.Destroy();
        if (useBanner) RunBannerAds();
        // A RESTRICTED device skips loading ahead, and IsPossibleToShowInterstitial accepts an
        // unloaded unit there.
        if (useInterstitial && AdAllowedStatus == AdAllowedType.ALL) RunInterstitialAds();
    }

    /// <summary>
    /// Kinds are single bits: a mode of 6 contains 2, as 6 &amp; 2 is 2, but not 1, as 6 &amp; 1 is
    /// 0.
    /// </summary>
    bool Has(int kind) => (mode & kind) != 0;

    string? WhyNotRun() =>
        AdAllowedStatus == AdAllowedType.PROHIBITED
            ? $"Called AdManager.Run() : Skipped. because device RAM is lower than 1GB. (systemMemorySize={Device.Info.MemoryMegabytes})"
        : Profile.IsEduUser ? "AdManager.Run - Stop because user is EduUser."
        : Profile.IsBigMouth ? "AdManager.Run - Stop because user is BigMouth."
        : Running ? "AdManager.Run Already Running!!"
        : null;

    void RunVideoAds()
    {
        Debugger.Log("AdManager.RunVideoAds");
        // No callback is needed, because the load only prepares the unit for a later show.
        if (IsThere(VideoInst, "RunVideoAds VideoInst") && VideoInst.IsLoadable) VideoInst.Load(null);
    }

    void RunInterstitialAds()
    {
        Debugger.Log("AdManager.RunInterstitialAds");
        if (IsThere(InterstitialInst, "RunInterstitialAds InterstitialInst") && InterstitialInst.IsLoadable) InterstitialInst.Load(null);
    }

    /// <summary>From then on there are only videos for a reward.</summary>
    public void Stop()
    {
        Debugger.Log("AdManager.Stop");
        if (!Running)
        {
            Debugger.Warning("AdManager.Stop AdManager is not running..");
            return;
        }
        // Cleared before the banner is destroyed, so that a failure there still leaves the
        // advertising stopped.
        Running = false;
        try
        {
            if (useBanner) BannerInst?.Destroy();
        }
        catch (Exception e)
        {
            Debugger.Assert(false, $"AdManager.Stop BannerDestory failed msg:{e.Message}, stack:{e.StackTrace}");
        }
    }
}
