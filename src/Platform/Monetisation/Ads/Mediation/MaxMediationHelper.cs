/*
 * Sets up the helper, the consent listener and the makers of the three kinds of ads before the
 * first scene. Initialize then starts the kit once. Callers such as MaxBannerImpl pass their work
 * to DoWithInitSafety, which queues it until OnSdkInitialized empties the queue and sets the flag.
 */
namespace Pexmora.Promotion;

/// <summary>Starts the mediation, and holds back what needs it until it is ready.</summary>
public sealed class MaxMediationHelper : IMediationHelper
{
    const string TAG = nameof(MaxMediationHelper);

    sealed class State
    {
        public readonly Queue<Action> AfterInit = [];
        public bool IsSdkInitialized, IsInitializeCalled;
    }

    static State My => Run.Get<State>();

    /// <summary>Before the first scene: from then on the ads manager finds all that it needs.</summary>
    public static void BeforeSceneLoad()
    {
        AdManager.SetMediationHelper(new MaxMediationHelper(), MediationInitTiming.Awake);
        MaxGDPRConsentAgree.BeforeSceneLoad();
        Banner.CreateInstance += (_, _, key, size) => new MaxBannerImpl(key, size);
        Interstitial.CreateInstance += (_, key, _) => new MaxInterstitialImpl(key);
        Video.CreateInstance += (_, key, _) => new MaxVideoImpl(key);
    }

    public void Initialize()
    {
        Debugger.Log($"{TAG}] Max.Agent.init");
        Debugger.Assert(MaxGDPRConsentAgree.IsConsentSetted, $"{TAG}]  Max must be initialze after consent setted");
        if (My.IsInitializeCalled)
        {
            Debugger.Log($"{TAG}] Max mediation already initialized. multiple initialize called");
            return;
        }
        // Set before the start, so a second call is turned away even while the kit is still
        // starting.
        My.IsInitializeCalled = true;
        // Subscribed before Start, so the event cannot come too early to be heard.
        AdKit.Started += OnSdkInitialized;
        AdKit.Start(AdManager.Config?.mediationKey ?? "", "USER_ID");
    }

    public void SetAdsMuted(bool muted) => Debugger.Log($"{TAG}] Max does not support SetAdsMuted");
    public int GetBannerHeightInPixel(AdSize adSize) => (int)new MaxBannerHeight(adSize).heightInPixel;

    /// <summary>At once when the mediation is ready, else as soon as it is.</summary>
    public static void DoWithInitSafety(Action action)
    {
        if (My.IsSdkInitialized) action();
        else My.AfterInit.Enqueue(action);
    }

    static void OnSdkInitialized()
    {
        Debugger.Log($"{TAG}]  Mediation Initialized");
        TaskManager.ExecuteOnMainThread(() =>
        {
            // Hooked up before the queue runs, so that revenue from ads which the queued work
            // creates is reported.
            AdKit.Interstitials.RevenuePaid += MaxILRD.OnInterstitialRevenuePaid;
            AdKit.Rewards.RevenuePaid += MaxILRD.OnVideoRevenuePaid;
            AdKit.Banners.RevenuePaid += MaxILRD.OnBannerRevenuePaid;
            while (My.AfterInit.TryDequeue(out var action)) action();
            // Set last, so work that asks for more work during the loop lands behind what already
            // waits: with A and B queued and A adding C, the order is A, B, C.
            My.IsSdkInitialized = true;
        });
    }
}
