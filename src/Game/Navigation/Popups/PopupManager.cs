namespace KestromModule.Ombrel;

/// <summary>The pile of open popups. The top one is played with; others may wait in line behind it. Whoever asks for a popup gets an answer
/// in every case: what it was closed with, or none when it was never shown.</summary>
public static partial class PopupManager
{
    sealed class State
    {
        public readonly Dictionary<string, IPopupHandler> Popups = [];
        /// <summary>The bottom first.</summary>
        public readonly List<PopupItem> Stack = [];
        public IGlobalPopupAnimation? GlobalAnimation;
        public IPopupMemoryPolicy? MemoryPolicy;
        public bool IsChanging;
    }

    static State My => Run.Get<State>();

    public static IGlobalPopupAnimation? GlobalAnimation { get => My.GlobalAnimation; set => My.GlobalAnimation = value; }
    public static IPopupMemoryPolicy MemoryPolicy { get => My.MemoryPolicy ??= new PopupInstantiatePolicy(); set => My.MemoryPolicy = value; }
    /// <summary>A popup comes or goes. Meanwhile nothing else is shown or closed.</summary>
    public static bool IsChanging { get => My.IsChanging; private set => My.IsChanging = value; }
    /// <summary>Goes on when something can be shown or closed.</summary>
    public static Task UntilStill() => IsChanging ? Frame.Until(() => !IsChanging) : Task.CompletedTask;
    public static IPopupHandler? CurrentPopup => My.Stack.LastOrDefault()?.popup;
    public static IEnumerable<IPopupHandler> GetOpenedPopups => My.Stack.Select(item => item.popup);

    public static void Add(string popupName, IPopupHandler popup) => My.Popups.Add(popupName, popup);
    public static void Remove(string popupName) => My.Popups.Remove(popupName);
    public static bool Contains(string popupName) => My.Popups.ContainsKey(popupName);
    public static int GetPopupCount() => My.Popups.Count;
    public static int GetPopupStackCount() => My.Stack.Count;
    public static void ClearPopups() => My.Popups.Clear();

    public static void Show(string popupName, object? param = null) => Show(popupName, param, null);
    public static void Show(string popupName, Action<object?>? closeCallback) => Show(popupName, null, closeCallback);

    public static void Show(string popupName, object? param, Action<object?>? closeCallback) =>
        LoadAndShow(popupName, param, closeCallback).Forget();

    /// <summary>Goes on when the popup is closed, with what it was closed with.</summary>
    public static Task<object?> ShowAsync(string popupName, object? param = null) =>
        Answer(callback => Show(popupName, param, callback));

    /// <summary>Waits until the popup that is on top now is closed; with none open it shows at once.</summary>
    public static void Queue(string popupName, object? param = null, Action<object?>? closeCallback = null) =>
        LoadAndQueue(popupName, param, closeCallback).Forget();

    public static Task<object?> QueueAsync(string popupName, object? param = null) =>
        Answer(callback => Queue(popupName, param, callback));

    public static void Close(object? param = null, bool destroy = true)
    {
        if (CanClose) CloseInternalAsync(TakeTop(), param, destroy).Forget();
    }

    public static void CloseByName(string popupName, object? param = null, bool destroy = true)
    {
        if (!CanClose || My.Stack.Find(item => item.popup.GetName() == popupName) is not { } found) return;
        My.Stack.Remove(found);
        CloseInternalAsync(found, param, destroy).Forget();
    }

    public static void CloseAll(object? param = null, bool destroy = true)
    {
        if (CanClose) CloseAllAsync(param, destroy).Forget();
    }

    /// <summary>Without animation; what waited behind it is not shown.</summary>
    public static void CloseImmediate(object? param = null) => CloseImmediate(param, destroy: false);

    public static void CloseAllImmediate(object? param = null, bool destroy = true)
    {
        for (var left = My.Stack.Count; left > 0; left--) CloseImmediate(param, destroy);
    }

    /// <summary>Forgets all open popups, at once.</summary>
    public static void Clear()
    {
        if (CurrentPopup is { } top)
        {
            WillLeave(top);
            DidLeave(top);
        }
        var stacked = My.Stack.ToArray();
        My.Stack.Clear();
        IsChanging = false;
        foreach (var item in stacked)
        {
            EscapeButtonHandler.Instance.Remove(item.popup);
            // Nothing could close it any more.
            LifeCycle.Call(item.popup.Hide);
        }
        // Last: an answer may open or close others.
        foreach (var item in stacked) item.CallCloseCallback(null);
    }

    static bool CanClose => !IsChanging && My.Stack.Count > 0;

    static Task<object?> Answer(Action<Action<object?>> ask)
    {
        var answer = new TaskCompletionSource<object?>();
        ask(param => answer.TrySetResult(param));
        return answer.Task;
    }
}
