namespace Pexmora;

/// <summary>What all of the game asks of the platform layer: its start, the player's consent, and the trips to other screens of the device.</summary>
public static partial class Platform
{
    sealed partial class State
    {
        public readonly List<Func<IProgress<float>?, Task>> CompleteInitialize = [];
        /// <summary>Any thread may subscribe.</summary>
        public event Action? InitBAAS, EnterFromApplicationPause, ShowPushPermission;
        public event Action<bool>? ATTAgree;
        public void TellInit() => InitBAAS?.Invoke();
        public void TellReturn() => EnterFromApplicationPause?.Invoke();
        public void TellPushPermission() => ShowPushPermission?.Invoke();
        public void TellATT(bool isAgree) => ATTAgree?.Invoke(isAgree);
        public bool AutoPushPermission = true, IsInitialized;
    }

    static State My => Run.Get<State>();

    /// <summary>Awaited at the end of the start, one after another.</summary>
    public static event Func<IProgress<float>?, Task> OnCompleteInitialize
    {
        add => My.CompleteInitialize.Add(value);
        remove => My.CompleteInitialize.Remove(value);
    }

    /// <summary>The maker's services may start.</summary>
    public static event Action InitBAAS { add => My.InitBAAS += value; remove => My.InitBAAS -= value; }
    /// <summary>The player has come back, and not from a screen that the game had sent them to.</summary>
    public static event Action OnEnterFromApplicationPause { add => My.EnterFromApplicationPause += value; remove => My.EnterFromApplicationPause -= value; }
    /// <summary>From now on the game may ask whether it may send notes.</summary>
    public static event Action OnShowPushPermission { add => My.ShowPushPermission += value; remove => My.ShowPushPermission -= value; }
    /// <summary>The player's answer to whether they may be tracked across apps.</summary>
    public static event Action<bool> ATTAgree { add => My.ATTAgree += value; remove => My.ATTAgree -= value; }

    /// <summary>Whether cloud messages ask for their token by themselves.</summary>
    public static bool AutoPushPermission { get => My.AutoPushPermission; set => My.AutoPushPermission = value; }
    public static bool IsInitialized => My.IsInitialized;

    public static void ShowPushPermission() => My.TellPushPermission();
    public static void InvokeOnEnterFromApplicationPause() => My.TellReturn();

    public static void SetATTAgree(bool isAgree)
    {
        Log.Plain($"Pexmora.Promotion.ATTAgree : {isAgree}");
        My.TellATT(isAgree);
    }

    /// <summary>The device's own question. True when the positive button was pressed.</summary>
    public static void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        AssertText(title, "Platform.SystemAlert title instance is null or empty");
        AssertText(message, "Platform.SystemAlert message instance is null or empty");
        AssertText(positiveButton, "Platform.SystemAlert positiveButton instance is null or empty");
        NativeInterface.SystemAlert(title, message, positiveButton, negativeButton, callback);
    }

    /// <summary>Names the screen that the game sends the player to: their next return is then no fresh start.</summary>
    public static void SetRecoverPoint(string name)
    {
        AssertText(name, "Platform.SetRecoverPoint is null or empty");
        if (PlatformContext.Instance is { } context) context.recoverPoint = name;
    }

    /// <summary>To every component of the loaded scenes that listens.</summary>
    public static void BroadcastMessage(string msg, object? param)
    {
        foreach (var listener in Scene.All<IMessageListener>()) listener.OnMessage(msg, param);
    }

    public static void SafeCallback(Action? callback) => callback?.Invoke();
    public static void SafeCallback<T>(Action<T>? callback, T value) => callback?.Invoke(value);
    public static void SafeCallback<T1, T2>(Action<T1, T2>? callback, T1 first, T2 second) => callback?.Invoke(first, second);

    internal static void AssertText(string? text, string message) => Debugger.Assert(!string.IsNullOrEmpty(text), message);
}
