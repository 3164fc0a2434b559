using KestromPlatform.Base;

namespace Pexmora.Promotion;

/// <summary>Some networks never say that their video was closed. When the player is back in the game and nothing is heard, this says it for
/// them.</summary>
public sealed class AdManagerVideoClosedCallbackSafeResolver : Singleton<AdManagerVideoClosedCallbackSafeResolver>, IApplicationEventListener
{
    const string CLASS_NAME = nameof(AdManagerVideoClosedCallbackSafeResolver);

    sealed record Pending(Action<Video.Result> Callback, Video.Result Result, float Delay);

    Pending? pending;
    bool isRegistered;

    public int callbackOrder => 0;

    public static void SetCallback(Action<Video.Result> callback, Video.Result result = Video.Result.COMPLETE_SHOW, float delay = 2) =>
        Instance.Arm(new Pending(callback, result, delay));

    /// <summary>The close was heard.</summary>
    public static void SetResolved() => Instance.Resolve();

    public void OnFocusChanged(bool focused) { }
    public void OnQuitting() { }

    public void OnPauseChanged(bool paused)
    {
        Tell($"OnApplicationPause paused:{paused}");
        if (paused) return;
        if (pending != null) ResolveLaterAsync(pending).Forget();
        Unregister();
    }

    void Arm(Pending next)
    {
        if (isRegistered)
        {
            Tell("SetCallback already registered");
            return;
        }
        Tell(FormattableString.Invariant($"SetCallback registered, delay:{next.Delay}f"));
        Debugger.Assert(pending == null, $"{CLASS_NAME}.SetCallback _cachedCallback already registered");
        pending = next;
        ApplicationEventHelper.AddListener(this);
        isRegistered = true;
    }

    void Resolve()
    {
        Tell("SetResolved");
        pending = null;
        Unregister();
    }

    void Unregister()
    {
        if (!isRegistered) return;
        ApplicationEventHelper.RemoveListener(this);
        isRegistered = false;
    }

    /// <summary>Here a video runs in the game's own window, so the player may come back in the middle of it.</summary>
    async Task ResolveLaterAsync(Pending waiting)
    {
        Tell("Resolve wait");
        await Frame.Until(() => pending != waiting || !AdKit.House.IsPlaying);
        await Frame.Until(() => pending != waiting, waiting.Delay);
        Tell("Resolve wait done");
        if (pending != waiting) return;
        Debugger.Assert(false, FormattableString.Invariant(
            $"{CLASS_NAME}.Resolve _cachedCallback hasn't been called in {waiting.Delay} seconds after resume"));
        pending = null;
        waiting.Callback(waiting.Result);
    }

    static void Tell(string what) => Debugger.Verbose($"{CLASS_NAME}.{what}");
}
