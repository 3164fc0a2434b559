using KestromPlatform.Core;

namespace Pexmora.Promotion;

/// The game's one way to ads: a strip below the board, films between levels, and videos for a reward.
public sealed partial class AdManager : IModuleContext
{
    public const string Version = "4.0";
    /// How long a device with little memory may take to load an ad that is to be shown.
    public const float RestrictedAdShowingSec = 3;

    public enum AdType { NONE = 0, INTERSTITIAL = 1, BANNER = 2, VIDEO = 3 }

    /// What the device can bear.
    public enum AdAllowedType
    {
        PROHIBITED = 0,
        /// An ad is loaded only when it is to be shown.
        RESTRICTED = 1,
        ALL = 2,
    }

    sealed class State
    {
        public AdManager? Instance;
        public IMediationHelper? MediationHelper;
        public MediationInitTiming Timing;
        public Configuration? Config;
        public AdAllowedType Allowed = AdAllowedType.ALL;
        public Func<string, IDisposable?> LockScreen = _ => null;
    }

    int impressionCount;
    double lastDisplayTime = -1000;

    static State My => Fennoway.Engine.Run.Get<State>();

    /// None until the platform has started.
    public static AdManager? Instance => My.Instance;
    public static Configuration? Config => My.Config;
    public static AdAllowedType AdAllowedStatus => My.Allowed;
    /// Keeps all touches off while an ad comes and goes; told what to write on the screen.
    public static Func<string, IDisposable?> LockScreen { set => My.LockScreen = value; }

    /// Between `Run` and `Stop`. Videos for a reward come at any time.
    public bool Running { get; private set; }
    public Video? VideoInst { get; private set; }
    public Banner? BannerInst { get; private set; }
    public Interstitial? InterstitialInst { get; private set; }
    public bool HasDisplayedFullScreen => InterstitialInst != null || VideoInst != null;

    /// Since the last return to the game.
    public bool VideoAdShown { get; set; }
    public bool InterstitialAdShown { get; private set; }

    /// Ads that filled the screen, in this run of the game.
    public int ImpressionCount
    {
        get => impressionCount;
        set
        {
            impressionCount = value;
            Debugger.Log($"AdManager.ImpressionCount : {value}");
        }
    }

    /// When the last of them ended, in real seconds.
    public double LastDisplayTime
    {
        get => lastDisplayTime;
        set
        {
            lastDisplayTime = value;
            Debugger.Log(FormattableString.Invariant($"AdManager.LastDisplayTime : {value}"));
        }
    }

    /// Before an ad fills the screen, when it is seen, and when it is over.
    public event Action<AdType>? OnPrevShow, OnShown, OnClosed;

    public static void SetMediationHelper(IMediationHelper helper, MediationInitTiming timing)
    {
        Debugger.Assert(My.MediationHelper == null, "Mediation Helper is already setted. Check Multi Mediation is included");
        (My.MediationHelper, My.Timing) = (helper, timing);
    }

    public void SetAdsMuted(bool muted)
    {
        Debugger.Assert(My.MediationHelper != null, "AdManager.SetAdsMuted mediationHelper is null");
        My.MediationHelper?.SetAdsMuted(muted);
    }
}
