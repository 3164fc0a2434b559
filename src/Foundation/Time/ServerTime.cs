using KestromModule.Network;
using KestromModule.TimeUtility.Implements;
using KestromPlatform.Diagnostics;
using Pexmora;

namespace KestromModule.TimeUtility;

/// <summary>The clock that a player cannot move: a time from outside, counted on by a stopwatch.</summary>
public sealed class ServerTime : Singleton<ServerTime>
{
    const int MostRetries = 3;
    const int NoKey = -1;

    sealed class Listeners { public ServerTimeChanged? All; }

    readonly RealWatch watchFromServertime = new();
    DateTime serverDate = Clock.UtcNow;
    ServerTimeState state;
    int prevCheckerKey = NoKey;
    BaseTimeGetter? timeGetter;
    /// <summary>Counts what makes an earlier fetch pointless.</summary>
    int fetchCycle;

    public ServerTime()
    {
        IsCheater = AppProfile.Current.IsEnableCheat;
        SwitchToPexmora();
    }

    /// <summary>Jump seconds apply only in a developer's build.</summary>
    public bool IsCheater { get; set; }
    public double JumpSec { get; set; }
    public bool IsValidServerTime => state is ServerTimeState.Valid or ServerTimeState.Updating;

    /// <summary>Raised on every assignment of the state, also to the same value.</summary>
    public static event ServerTimeChanged onServerTimeStateChangedHandler
    {
        add => Run.Get<Listeners>().All += value;
        remove => Run.Get<Listeners>().All -= value;
    }

    public ServerTimeState State
    {
        get => state;
        private set
        {
            state = value;
            try
            {
                Run.Get<Listeners>().All?.Invoke(value);
            }
            catch (Exception e)
            {
                Log.Exception(e); // the listener's failure; the clock goes on
            }
        }
    }

    public DateTime GetServerTime(bool withoutJump = false)
    {
        var seconds = watchFromServertime.Elapsed.TotalSeconds;
        if (IsCheater && IsValidServerTime && !withoutJump) seconds += JumpSec;
        return serverDate.AddMilliseconds(Math.Round(seconds * 1000));
    }

    public bool TryGetServerTime(out DateTime ret)
    {
        ret = GetServerTime();
        return IsValidServerTime;
    }

    public DateTime GetClientTime() => ClientTime.GetClientTime();

    /// <summary>Without an address there is nobody to ask, and no use in trying every second.</summary>
    public void SwitchToPexmora() => Switch(new PexmoraTimeGetter(), changed =>
        TimeAddress.Service == "" ? NoKey : NetworkChecker.AddCheckerWithHttpHead(TimeAddress.Service, 5, 1, 300, changed));

    public void SwitchToGoogle() => SwitchTo(new GoogleNTPTimeGetter());
    public void SwitchToCustomAPI(string url) => SwitchTo(new CustomTimeGetter(url));

    public void SwitchToFirebaseAPI(string databaseUrl, string? testDBName)
    {
        Debugger.Assert(!string.IsNullOrWhiteSpace(databaseUrl), "ServerTime:: use firebaseAPI must need database url!!");
        var url = $"https://{TimeAddress.CloudHost}:443/getTime?dbUrl={databaseUrl}&bundleId={GetBundleId()}";
        SwitchToCustomAPI(testDBName == null ? url : $"{url}&dbName={testDBName}");
    }

    static string GetBundleId() => Device.Info.AppId.Split('.')[^1];

    void SwitchTo(BaseTimeGetter getter) =>
        Switch(getter, changed => NetworkChecker.AddCheckerWithEngineDefault(5, 1, 300, changed));

    void Switch(BaseTimeGetter getter, Func<Action<bool>, int> watch)
    {
        if (prevCheckerKey != NoKey) NetworkChecker.RemoveChecker(prevCheckerKey);
        fetchCycle++;
        timeGetter?.Dispose();
        timeGetter = getter;
        prevCheckerKey = watch(NetworkStateChanged);
    }

    void NetworkStateChanged(bool reachable)
    {
        if (reachable) RunGetServerTime(timeGetter!).Forget();
        else State = ServerTimeState.Invalid;
    }

    async Task RunGetServerTime(BaseTimeGetter getter)
    {
        var mine = ++fetchCycle;
        for (var retryCount = 0; retryCount <= MostRetries; retryCount++)
        {
            if (retryCount > 0) await Frame.Delay(1000);
            if (mine != fetchCycle) return;
            State = IsValidServerTime ? ServerTimeState.Updating : ServerTimeState.Receiving;
            Debugger.Log("Get ServerTime!");
            var (isSuccess, time, jumpSeconds) = await Fetch(getter);
            if (mine != fetchCycle) return;

            Debugger.Log($"Received ServerTime >> {time}");
            if (!isSuccess)
            {
                Debugger.Log($"Fail! >> {retryCount}");
                continue;
            }
            Debugger.Log($"Success! >> {retryCount}");
            watchFromServertime.Restart();
            serverDate = DateTime.SpecifyKind(time, DateTimeKind.Utc);
            State = ServerTimeState.Valid;
            JumpSec = jumpSeconds;
            return;
        }
        State = ServerTimeState.Invalid;
    }

    /// <summary>A source that fails with an error has failed, no more: it is asked again.</summary>
    static async Task<(bool isSuccess, DateTime time, float jumpSeconds)> Fetch(BaseTimeGetter getter)
    {
        try
        {
            return await getter.GetTime();
        }
        catch (Exception e)
        {
            if (e is not OperationCanceledException) Log.Exception(e);
            return default;
        }
    }
}
