namespace KestromModule.Ombrel;

/// <summary>One request to show a popup, and the requests that wait for its end.</summary>
public sealed class PopupItem(IPopupHandler popup, object? param, Action<object?>? closeCallback)
{
    public readonly IPopupHandler popup = popup;
    public readonly object? param = param;
    public readonly Action<object?>? closeCallback = closeCallback;
    public PopupItem? nextPopupItem;

    /// <summary>Itself and all that wait behind it.</summary>
    public IEnumerable<PopupItem> Chain
    {
        get
        {
            for (var item = this; item != null; item = item.nextPopupItem) yield return item;
        }
    }

    public void QueuePopup(PopupItem item) => Chain.Last().nextPopupItem = item;

    /// <summary>Answers whoever waits for this one, and for all behind it.</summary>
    public void CallCloseCallback(object? callbackParam)
    {
        foreach (var item in Chain.ToArray()) item.Answer(callbackParam);
    }

    public void Answer(object? callbackParam) => LifeCycle.Call(() => closeCallback?.Invoke(callbackParam));
}
