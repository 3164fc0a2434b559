namespace KestromModule.Network;

/// <summary>Any number of watches, each under its key.</summary>
public static class NetworkChecker
{
    sealed class State
    {
        public int nextKey;
        public readonly List<CheckRoutine> routineList = [];
    }

    static State My => Run.Get<State>();

    public static int AddCheckerWithPing(string targetDomain, byte maxTryCount, float tryInterval, float reachableInterval, Action<bool> callback) =>
        Add(new PingCheckRoutine(targetDomain, maxTryCount, tryInterval, reachableInterval, ++My.nextKey, callback));

    public static int AddCheckerWithHttpHead(string targetUrl, byte maxTryCount, float tryInterval, float reachableInterval, Action<bool> callback) =>
        Add(new HeadCheckRoutine(targetUrl, maxTryCount, tryInterval, reachableInterval, ++My.nextKey, callback));

    public static int AddCheckerWithEngineDefault(byte maxTryCount, float tryInterval, float reachableInterval, Action<bool> callback) =>
        Add(new EngineDefaultCheckRoutine(maxTryCount, tryInterval, reachableInterval, ++My.nextKey, callback));

    static int Add(CheckRoutine routine)
    {
        My.routineList.Add(routine);
        return routine.key;
    }

    public static void RemoveChecker(int key)
    {
        if (My.routineList.Find(routine => routine.key == key) is not { } found) return;
        found.StopUpdateLoop();
        My.routineList.Remove(found);
    }
}
