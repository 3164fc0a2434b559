namespace KestromModule.Network;

/// <summary>The one watch that the whole game listens to. Late listeners hear the last verdict at once.</summary>
public static class GlobalNetworkChecker
{
    /// <summary>The routine of the whole game has no key of its own.</summary>
    const int NoKey = -1;

    sealed class State
    {
        public CheckRoutine? routine;
        public bool IsReachable, isReceived;
        public Action<bool>? onNetworkStateChanged;
    }

    static State My => Run.Get<State>();

    public static bool IsReachable => My.IsReachable;

    public static event Action<bool> OnNetworkStateChanged
    {
        add
        {
            My.onNetworkStateChanged += value;
            if (My.isReceived) value(IsReachable);
        }
        remove => My.onNetworkStateChanged -= value;
    }

    public static void SetCheckerWithHttpHead(string targetUrl, byte maxTryCount, float tryInterval, float reachableInterval) =>
        Set(new HeadCheckRoutine(targetUrl, maxTryCount, tryInterval, reachableInterval, NoKey, NetworkStateChanged));

    public static void SetCheckerWithEngineDefault(byte maxTryCount, float tryInterval, float reachableInterval) =>
        Set(new EngineDefaultCheckRoutine(maxTryCount, tryInterval, reachableInterval, NoKey, NetworkStateChanged));

    static void Set(CheckRoutine routine)
    {
        My.routine?.StopUpdateLoop();
        My.routine = routine;
    }

    static void NetworkStateChanged(bool isReachable)
    {
        My.IsReachable = isReachable;
        My.isReceived = true;
        My.onNetworkStateChanged?.Invoke(isReachable);
    }
}
