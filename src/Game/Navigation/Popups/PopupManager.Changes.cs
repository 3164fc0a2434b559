using KestromModule.CheatPad;
using KestromModule.HotKeyView;
using KestromModule.SceneBase;

namespace KestromModule.Ombrel;

// How a popup comes and goes, step by step.
public static partial class PopupManager
{
    static async Task LoadAndShow(string popupName, object? param, Action<object?>? closeCallback)
    {
        if (await LoadOrCreatePopup(popupName) is { } popup) await ShowInternal(new PopupItem(popup, param, closeCallback));
        else closeCallback?.Invoke(null);
    }

    static async Task LoadAndQueue(string popupName, object? param, Action<object?>? closeCallback)
    {
        if (await LoadOrCreatePopup(popupName) is { } popup)
        {
            await QueueInternal(new PopupItem(popup, param, closeCallback));
            return;
        }
        Debugger.Error("POPUP NOT EXIST: " + popupName);
        closeCallback?.Invoke(null);
    }

    static async Task<IPopupHandler?> LoadOrCreatePopup(string popupName)
    {
        if (My.Popups.TryGetValue(popupName, out var known)) return known;
        IPopupHandler? popup = null;
        await LifeCycle.Await(async () => popup = await MemoryPolicy.LoadPopup(popupName));
        if (popup == null) Debugger.Error("LoadOrCreatePopup: PopupHandler == null");
        else My.Popups.TryAdd(popupName, popup);
        return popup;
    }

    static Task QueueInternal(PopupItem item)
    {
        if (My.Stack.Count == 0) return ShowInternal(item);
        My.Stack[^1].QueuePopup(item);
        return Task.CompletedTask;
    }

    static Task ShowInternal(PopupItem item)
    {
        if (!IsChanging && !item.popup.IsActivePopup()) return ShowInternalAsync(item);
        Debugger.Warning(IsChanging ? "Popup IsChanging" : "Target Popup is Active Already.");
        item.CallCloseCallback(null);
        return Task.CompletedTask;
    }

    static async Task ShowInternalAsync(PopupItem item)
    {
        Debugger.Verbose("PopupManager.ShowInternalAsync START");
        var popup = item.popup;
        BeginChange();
        try
        {
            LifeCycle.Call(() => popup.AddSortingOrder((CurrentPopup?.GetSortingOrder() ?? 0) + 1));
            My.Stack.Add(item);
            LifeCycle.Call(popup.Show);
            WillEnter(item);
            HotKeyHelper.AddKeyBindings(popup);
            CheatManager.Instance.AddCheatButtons(popup);
            await LifeCycle.Await(() => AnimationOf(popup, global => global.CanAnimateIn(popup.GetName()))?.AnimationIn() ?? Task.CompletedTask);
            DidEnter(item);
        }
        finally
        {
            // It may have been cleared away meanwhile.
            if (My.Stack.Contains(item)) EscapeButtonHandler.Instance.PushListener(popup);
            EndChange();
        }
    }

    static async Task CloseInternalAsync(PopupItem item, object? param, bool destroy)
    {
        Debugger.Verbose("PopupManager.CloseInternalAsync START");
        var popup = item.popup;
        BeginChange();
        try
        {
            BeforeClose(popup);
            await LifeCycle.Await(() => AnimationOf(popup, global => global.CanAnimateOut(popup.GetName()))?.AnimationOut() ?? Task.CompletedTask);
        }
        finally
        {
            CloseAfter(popup);
        }
        if (destroy) DestroyPopup(item);
        item.Answer(param);
        await CheckNextPopup(item);
    }

    static async Task CloseAllAsync(object? param, bool destroy)
    {
        while (My.Stack.Count > 0)
        {
            // The answer to the last one may have opened another.
            if (IsChanging) await Frame.Until(() => !IsChanging);
            else await CloseInternalAsync(TakeTop(), param, destroy);
        }
    }

    static void CloseImmediate(object? param, bool destroy)
    {
        if (!CanClose) return;
        var item = TakeTop();
        BeginChange();
        try { BeforeClose(item.popup); }
        finally { CloseAfter(item.popup); }
        if (destroy) DestroyPopup(item);
        item.Answer(param);
        item.nextPopupItem?.CallCloseCallback(null);
    }

    static PopupItem TakeTop()
    {
        var top = My.Stack[^1];
        My.Stack.Remove(top);
        return top;
    }

    static void BeforeClose(IPopupHandler popup)
    {
        HotKeyHelper.RemoveKeyBindings(popup);
        CheatManager.Instance.RemoveCheatButtons(popup);
        WillLeave(popup);
    }

    static void CloseAfter(IPopupHandler popup)
    {
        Debugger.Verbose("PopupManager.CloseAfter START");
        DidLeave(popup);
        LifeCycle.Call(popup.ResetSortingOrder);
        LifeCycle.Call(popup.Hide);
        EscapeButtonHandler.Instance.Remove(popup);
        EndChange();
    }

    static Task CheckNextPopup(PopupItem item) => item.nextPopupItem switch
    {
        null => Task.CompletedTask,
        // The answer opened or closed another popup: wait behind what is on top now.
        var next when IsChanging => QueueInternal(next),
        var next => ShowInternal(next),
    };

    /// <summary>Before the answer, so that a popup which is asked for again at once is a fresh one; not while it is still wanted.</summary>
    static void DestroyPopup(PopupItem item)
    {
        var popup = item.popup;
        if (My.Stack.Append(item).SelectMany(i => i.Chain).Any(i => i != item && i.popup == popup)) return;
        if (MemoryPolicy.DestroyPopup(popup.GetName())) Remove(popup.GetName());
    }

    static IPopupAnimation? AnimationOf(IPopupHandler popup, Predicate<IGlobalPopupAnimation> isWilling) =>
        GlobalAnimation is { } global && isWilling(global) ? global : popup.GetAnimation();

    static void BeginChange()
    {
        IsChanging = true;
        EscapeButtonHandler.Instance.Lock();
        ScreenMultiLock.Lock();
    }

    static void EndChange()
    {
        IsChanging = false;
        EscapeButtonHandler.Instance.Unlock();
        ScreenMultiLock.Unlock();
    }

    static void WillEnter(PopupItem item)
    {
        LifeCycle.Call(() => item.popup.OnWillEnter(item.param));
        LifeCycle.Call(PopupEvent.PublishOnWillEnter);
    }

    static void DidEnter(PopupItem item)
    {
        LifeCycle.Call(() => item.popup.OnDidEnter(item.param));
        LifeCycle.Call(PopupEvent.PublishOnDidEnter);
    }

    static void WillLeave(IPopupHandler popup)
    {
        LifeCycle.Call(popup.OnWillLeave);
        LifeCycle.Call(PopupEvent.PublishOnWillLeave);
    }

    static void DidLeave(IPopupHandler popup)
    {
        LifeCycle.Call(popup.OnDidLeave);
        LifeCycle.Call(PopupEvent.PublishOnDidLeave);
    }
}
