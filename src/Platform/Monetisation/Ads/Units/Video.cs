/*
 * Defines a rewarded video for subclasses such as MaxVideoImpl, and makes one through the handlers
 * of CreateInstance. It also gives subclasses a way to arm the shared resolver that reports a
 * close when the network doesn't.
 */
namespace Pexmora.Promotion;

/// <summary>A video for a reward. The mediation makes it.</summary>
public abstract class Video
{
    /// <summary>What a showing ends with.</summary>
    public enum Result { COMPLETE_SHOW = 0, USER_CANCELED = 1, SHOW_FAILED = 2, NOT_POSSIBLE_TO_SHOW = 3, LOAD_TIMEOUT = 4 }

    sealed class State { public Func<string, string, IReadOnlyList<string>, Video?>? CreateInstance; }

    public static event Func<string, string, IReadOnlyList<string>, Video?> CreateInstance
    {
        add => Run.Get<State>().CreateInstance += value;
        remove => Run.Get<State>().CreateInstance -= value;
    }

    public string zoneId = "";

    public AdManager.AdType AdType => AdManager.AdType.VIDEO;
    public bool IsLoaded() => IsLoadedImpl();
    public bool IsLoadable => IsLoadableImpl();
    public bool IsAvailable => IsAvailableImpl();

    public abstract void Destroy();
    public abstract bool IsLoadedImpl();
    public abstract bool IsLoadableImpl();
    public abstract void Initialize();
    public abstract void Load(Action<bool>? onLoaded);
    public abstract void Show(string zone, Action? onShown, Action<Result>? onClosed);
    public abstract bool IsAvailableImpl();
    /// <summary>Who has filled it.</summary>
    public abstract string GetNetworkAdapterName();

    /// <summary>
    /// The resolver holds one callback at a time: while it is still listening for the app's return,
    /// a second registration is ignored. With the defaults it reports COMPLETE_SHOW 2 seconds after
    /// the player is back and no house ad is playing.
    /// </summary>
    public void RegisterClosedCallbackSafeResolver(Action<Result> callback, Result result = Result.COMPLETE_SHOW, float delay = 2) =>
        AdManagerVideoClosedCallbackSafeResolver.SetCallback(callback, result, delay);

    /// <summary>None when nobody serves that network.</summary>
    public static Video? Create(string stype, string key1, IReadOnlyList<string> pID)
    {
        var video = Run.Get<State>().CreateInstance?.Invoke(stype, key1, pID);
        Debugger.Assert(video != null, "Video.Create Fail : UnknownType " + stype);
        // Set only after the handler has returned, so the constructor of a subclass still sees an
        // empty zoneId.
        video?.zoneId = key1;
        return video;
    }
}
