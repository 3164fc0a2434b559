using KestromPlatform.Core;

namespace Pexmora;

/// <summary>Starts the cloud kit once, and lets nobody use it before it has been found usable.</summary>
public static partial class FirebaseInitializer
{
    /// <summary>The first frames belong to the game.</summary>
    const int FramesBefore = 5;

    sealed partial class State
    {
        /// <summary>Log lines of all threads wait here, too.</summary>
        public readonly Lock Guard = new();
        public readonly List<Action> SetUserPropertyAfterInit = [], FinishInitialize = [];
        public bool CheckAndFixedFirebase, FinishedCheckFirebase;
        public FirebaseType Type;
    }

    static State My => Run.Get<State>();

    /// <summary>The kit may be used.</summary>
    public static bool CheckAndFixedFirebase => My.CheckAndFixedFirebase;
    /// <summary>It is known whether it may.</summary>
    public static bool FinishedCheckFirebase => My.FinishedCheckFirebase;
    public static FirebaseType Type => My.Type;

    /// <summary>Called once it is known, if the kit may be used.</summary>
    public static event Action OnFinishInitialize
    {
        add { lock (My.Guard) My.FinishInitialize.Add(value); }
        remove { lock (My.Guard) My.FinishInitialize.Remove(value); }
    }

    /// <summary>Called before the first scene.</summary>
    public static void BindEvents()
    {
        Debugger.Assert(Enum.TryParse(FirebaseHelper.ImplementationType, ignoreCase: true, out My.Type),
            $"FirebaseInitializer. {FirebaseHelper.ImplementationType}를 FirebaseType으로 파싱이 실패했습니다.");
        Platform.InitBAAS += () => TaskManager.DoNextFrame(() => CheckAsync().Forget(), FramesBefore);
        Platform.OnShowPushPermission += RegisterForMessages;
    }

    public static void SetUserPropertyWithInitSafety(string key, string value) => WhenKnown(My.SetUserPropertyAfterInit, () =>
    {
        Debugger.Verbose($"FirebaseInitializer.SetUserPropertyWithInitSafety::key: {key}");
        CloudKit.SetUserProperty(key, value);
    });

    /// <summary>At once, or as soon as it is known that the kit may be used. Without it the action is dropped.</summary>
    public static void InvokeWithInitSafety(Action action) => WhenKnown(My.FinishInitialize, action);

    static void WhenKnown(List<Action> waiting, Action action)
    {
        lock (My.Guard)
            if (!FinishedCheckFirebase)
            {
                waiting.Add(action);
                return;
            }
        if (CheckAndFixedFirebase) action();
    }

    /// <summary>A check that breaks off counts as a no: else everything that waits for its end would pile up for as long as the game runs.</summary>
    static async Task CheckAsync()
    {
        var isUsable = false;
        try
        {
            isUsable = ApplicationUtil.IsAppleStore || (ApplicationUtil.IsGoogleStore || ApplicationUtil.IsAmazonStore) && await CloudKit.CheckAsync();
        }
        catch (Exception e)
        {
            Debugger.Verbose($"Firebase Initialize Exception: {e.Message}");
        }
        if (isUsable) OnSuccessInitialize();
        else OnFailInitialize();
        Debugger.Verbose("kestromplatform.firebase :: Init End");
    }

    static void OnSuccessInitialize()
    {
        Debugger.Verbose("FirebaseInitializer.OnSuccessInitialize::");
        FollowConsent();
        if (Platform.AutoPushPermission)
        {
            RegisterForMessages();
            SendDeviceTokenDaily().Forget();
        }
        CloudKit.UserId = Profile.VID;
        Publish(isUsable: true);
    }

    static void OnFailInitialize()
    {
        Debugger.Verbose("FirebaseInitializer.OnFailInitialize::");
        Publish(isUsable: false);
        SendDeviceTokenDaily().Forget();
    }

    /// <summary>Where the law asks for the player's yes, nothing is collected before it.</summary>
    static void FollowConsent()
    {
        if (!Platform.IsNeedTargetingAdsAgree()) return;
        CloudKit.IsCollecting = Platform.IsTOSAgreed;
        Platform.OnChangeConsentAgree += (_, isAgreed) => CloudKit.IsCollecting = isAgreed;
    }

    /// <summary>Who plays is said before anything that they did.</summary>
    static void Publish(bool isUsable)
    {
        Action[] waiting;
        lock (My.Guard)
        {
            (My.CheckAndFixedFirebase, My.FinishedCheckFirebase) = (isUsable, true);
            waiting = [.. My.SetUserPropertyAfterInit, .. My.FinishInitialize];
            My.SetUserPropertyAfterInit.Clear();
            My.FinishInitialize.Clear();
        }
        if (!isUsable) return;
        foreach (var action in waiting) action();
    }
}
