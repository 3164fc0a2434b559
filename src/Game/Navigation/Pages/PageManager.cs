using KestromModule.CheatPad;
using KestromModule.HotKeyView;
using KestromModule.SceneBase;

namespace KestromModule.Ombrel;

/// <summary>Shows one page at a time and leads from one to the next. While it does, neither touches nor the back key count.</summary>
public static class PageManager
{
    sealed class State
    {
        public readonly Dictionary<string, IPageHandler> Pages = [];
        public IPageTransition? Transition;
        public IPageHandler? Current;
        public bool IsChanging;
    }

    static State My => Run.Get<State>();

    public static IPageTransition? Transition { get => My.Transition; set => My.Transition = value; }
    public static IPageHandler? CurrentPage { get => My.Current; private set => My.Current = value; }
    public static bool IsChanging { get => My.IsChanging; private set => My.IsChanging = value; }

    public static void Add(string pageName, IPageHandler page) => My.Pages.Add(pageName, page);
    public static void Remove(string pageName) => My.Pages.Remove(pageName);
    public static int GetPageCount() => My.Pages.Count;

    /// <summary>Ignored while another change is under way.</summary>
    public static void Change(string name, object? param = null) => Change(name, param, enableTransition: true);
    public static void ChangeImmediate(string name, object? param = null) => Change(name, param, enableTransition: false);

    /// <summary>Leaves the current page without another one to come.</summary>
    public static void Clear()
    {
        if (CurrentPage is { } page)
        {
            WillLeave(page);
            DidLeave(page);
            EscapeButtonHandler.Instance.Remove(page);
            CurrentPage = null;
        }
        IsChanging = false;
    }

    static void Change(string name, object? param, bool enableTransition)
    {
        if (IsChanging) return;
        if (My.Pages.TryGetValue(name, out var page)) ChangeAsync(page, param, enableTransition).Forget();
        else Debugger.Error($"PageManager.Change: there is no page {name}");
    }

    static async Task ChangeAsync(IPageHandler page, object? param, bool enableTransition)
    {
        IsChanging = true;
        EscapeButtonHandler.Instance.Lock();
        ScreenLock.Lock();
        try
        {
            if (CurrentPage is { } old) await Leave(old, enableTransition);
            CurrentPage = page;
            LifeCycle.Call(page.Show);
            WillEnter(page, param);
            if (enableTransition && Transition is { } transition) await LifeCycle.Await(() => transition.TransitionIn(page));
            EscapeButtonHandler.Instance.Insert(0, page);
            DidEnter(page, param);
        }
        finally
        {
            IsChanging = false;
            EscapeButtonHandler.Instance.Unlock();
            ScreenLock.Unlock();
        }
    }

    static async Task Leave(IPageHandler page, bool enableTransition)
    {
        WillLeave(page);
        if (enableTransition && Transition is { } transition) await LifeCycle.Await(() => transition.TransitionOut(page));
        DidLeave(page);
        LifeCycle.Call(page.Hide);
        EscapeButtonHandler.Instance.Remove(page);
    }

    static void WillLeave(IPageHandler page)
    {
        HotKeyHelper.RemoveKeyBindings(page);
        CheatManager.Instance.RemoveCheatButtons(page);
        LifeCycle.Call(page.OnWillLeave);
        LifeCycle.Call(GameSceneEvent.PublishOnWillLeave);
    }

    static void DidLeave(IPageHandler page)
    {
        LifeCycle.Call(page.OnDidLeave);
        LifeCycle.Call(GameSceneEvent.PublishOnDidLeave);
    }

    static void WillEnter(IPageHandler page, object? param)
    {
        LifeCycle.Call(() => page.OnWillEnter(param));
        LifeCycle.Call(GameSceneEvent.PublishOnWillEnter);
        HotKeyHelper.AddKeyBindings(page);
        CheatManager.Instance.AddCheatButtons(page);
    }

    static void DidEnter(IPageHandler page, object? param)
    {
        LifeCycle.Call(() => page.OnDidEnter(param));
        LifeCycle.Call(GameSceneEvent.PublishOnDidEnter);
    }
}
