using System.Diagnostics.CodeAnalysis;
using KestromPlatform.Core;

namespace Pexmora.Promotion;

/// <summary>The game's one way to ads: a strip below the board, films between levels, and videos for a reward.</summary>
public sealed partial class AdManager : IModuleContext
{
    public const string Version = "4.0";
    /// <summary>How long a device with little memory may take to load an ad that is to be shown.</summary>
    public const float RestrictedAdShowingSec = 3;

    public enum AdType { NONE = 0, INTERSTITIAL = 1, BANNER = 2, VIDEO = 3 }

    /// <summary>What the device can bear.</summary>
    public enum AdAllowedType
    {
        PROHIBITED = 0,
        /// <summary>An ad is loaded only when it is to be shown.</summary>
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

    /// <summary>None until the platform has started.</summary>
    public static AdManager? Instance => My.Instance;
    public static Configuration? Config => My.Config;
    public static AdAllowedType AdAllowedStatus => My.Allowed;
    /// <summary>Keeps all touches off while an ad comes and goes; told what to write on the screen.</summary>
    public static Func<string, IDisposable?> LockScreen { set => My.LockScreen = value; }

    /// <summary>Between `Run` and `Stop`. Videos for a reward come at any time.</summary>
    public bool Running { get; private set; }
    public Video? VideoInst { get; private set; }
    public Banner? BannerInst { get; private set; }
    public Interstitial? InterstitialInst { get; private set; }
    public bool HasDisplayedFullScreen => InterstitialInst != null || VideoInst != null;

    /// <summary>Since the last return to the game.</summary>
    public bool VideoAdShown { get; set; }
    public bool InterstitialAdShown { get; private set; }

    /// <summary>Ads that filled the screen, in this run of the game.</summary>
    public int ImpressionCount
    {
        get => impressionCount;
        set
        {
            impressionCount = value;
            Debugger.Log($"AdManager.ImpressionCount : {value}");
        }
    }

    /// <summary>When the last of them ended, in real seconds.</summary>
    public double LastDisplayTime
    {
        get => lastDisplayTime;
        set
        {
            lastDisplayTime = value;
            Debugger.Log(FormattableString.Invariant($"AdManager.LastDisplayTime : {value}"));
        }
    }

    /// <summary>Before an ad fills the screen, when it is seen, and when it is over.</summary>
    public event Action<AdType>? OnPrevShow, OnShown, OnClosed;

    public static void SetMediationHelper(IMediationHelper helper, MediationInitTiming timing)
    {
        Debugger.Assert(helper is not null, "adManager.SetMediationHelper helper is null");
        Debugger.Assert(My.MediationHelper == null, "Mediation Helper is already setted. Check Multi Mediation is included");
        (My.MediationHelper, My.Timing) = (helper, timing);
    }

    public void SetAdsMuted(bool muted)
    {
        if (IsThere(My.MediationHelper, "SetAdsMuted mediationHelper")) My.MediationHelper.SetAdsMuted(muted);
    }

    /// <summary>Whether the caller can go on. What is missing is told.</summary>
    static bool IsThere([NotNullWhen(true)] object? part, string what)
    {
        TellIfMissing(part, what);
        return part != null;
    }

    /// <summary>Says what, and where.</summary>
    static void TellIfMissing(object? part, string what) => Debugger.Assert(part != null, $"AdManager.{what} is null");
}
