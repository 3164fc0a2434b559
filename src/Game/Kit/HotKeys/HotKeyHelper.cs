using System.Reflection;

namespace KestromModule.HotKeyView;

/// <summary>Keys of test builds that run methods marked with them.</summary>
public static class HotKeyHelper
{
    const float Slow = 0.1f, Fast = 10;

    sealed class State
    {
        public HotKeyView? View;
        public bool IsShowing;
    }

    public static HotKeyView? HotKeyView { get => Run.Get<State>().View; set => Run.Get<State>().View = value; }
    public static bool IsShowing { get => Run.Get<State>().IsShowing; set => Run.Get<State>().IsShowing = value; }

    /// <summary>Until it is called, there are no hot keys.</summary>
    public static void Initialize()
    {
        if (HotKeyView == null)
        {
            HotKeyView = Resources.Build(nameof(HotKeyView), Scene.Kept.Root)!.Get<HotKeyView>()!;
            HotKeyView.HideImmediately();
        }
        var types = AppDomain.CurrentDomain.GetAssemblies().Where(assembly => assembly.FullName!.StartsWith("Fennoway", StringComparison.Ordinal))
            .SelectMany(assembly => assembly.GetTypes());
        foreach (var method in types.SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)))
            if (method.GetCustomAttribute<GlobalHotKeyAttribute>() is { } key)
                HotKeyView.AddKeyRegistry(null, new HotKeyBinding(key.KeyCode, key.SubKeyCodes, key.Comment, method));
    }

    public static void AddKeyBindings(object caller) => AddKeyBindings(caller, BindingFlags.Instance | BindingFlags.Public);

    public static void AddKeyBindings(object caller, BindingFlags flags)
    {
        if (HotKeyView == null) return;
        foreach (var method in caller.GetType().GetMethods(flags))
            if (method.GetCustomAttribute<HotKeyAttribute>() is { } key)
                HotKeyView.AddKeyRegistry(caller, new HotKeyBinding(key.KeyCode, key.SubKeyCodes, key.Comment, method));
    }

    public static void RemoveKeyBindings(object caller) => HotKeyView?.RemoveKeyRegistry(caller);
    public static void RemoveAllKeyRegistries() => HotKeyView?.RemoveAllKeyRegistries();
    public static void DisableHotKey() => HotKeyView?.Disabled = true;
    public static void EnableHotKey() => HotKeyView?.Disabled = false;

    [GlobalHotKey("게임속도 증가", KeyCode.RightBracket, KeyCode.LeftAlt)]
    public static void FastenTimeScale() => Frame.Speed = Frame.Speed < 1 ? 1 : Fast;

    [GlobalHotKey("게임속도 감소", KeyCode.LeftBracket, KeyCode.LeftAlt)]
    public static void SlowDownTimeScale() => Frame.Speed = Frame.Speed > 1 ? 1 : Slow;

    [GlobalHotKey("Show all hot keys", KeyCode.F1)]
    public static void ShowList() => HotKeyView?.ShowAsync().Forget();
}
