namespace KestromModule.HotKeyView;

/// Keys of test builds that call operations of the current page and popups.
public static class HotKeyHelper
{
    public static void AddKeyBindings(object caller) { }
    public static void RemoveKeyBindings(object caller) { }
}
