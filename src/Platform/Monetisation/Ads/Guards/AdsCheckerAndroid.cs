/*
 * Passes settings on to one phone object, made at first use and kept in the run's state.
 * SetAlertCallback keeps the caller's callback and gives the phone a listener whose two events,
 * click and cancel, both end in Answer.
 */
namespace KestromPlatform.Promotion;

/// <summary>The phone's side of `AdsChecker`.</summary>
public static class AdsCheckerAndroid
{
    public const string NATIVE_CLASS_NAME = "com.kestromplatform.promotion.AdsChecker";

    sealed class State
    {
        public PhoneObject? NativeInstance;
        public Action<bool>? AlertCallback;
    }

    static PhoneObject Native => Run.Get<State>().NativeInstance ??= AdsGuardPlugin.New(NATIVE_CLASS_NAME);

    public static void Ready() => Native.Call("ready");
    public static void SetDurationLimit(long duration) => Native.Call("setDurationLimit", duration);
    public static void SetDescription(string desc) => Native.Call("setDescription", desc);

    /// <summary>It hears one answer.</summary>
    public static void SetAlertCallback(Action<bool> callback)
    {
        Run.Get<State>().AlertCallback = callback;
        // The exact label "Ok" counts as fine; another label or a cancel gives false.
        Native.Call("setListener", new NativeInterfaceManager
        {
            onAlertButtonClicked = label => Answer("alertButtonClickedEvent: " + label, label == "Ok"),
            onAlertButtonCanceled = () => Answer("alertCanceledEvent", false),
        });
    }

    static void Answer(string what, bool isFine)
    {
        Debugger.Log(what);
        var my = Run.Get<State>();
        var callback = my.AlertCallback;
        // Cleared before the call, so a second event finds nobody to tell and the callback may set
        // a new one.
        my.AlertCallback = null;
        callback?.Invoke(isFine);
    }
}
