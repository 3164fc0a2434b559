using System.Reflection;

namespace KestromModule.HotKeyView;

public sealed class HotKeyBinding(KeyCode keyCode, KeyCode[] subKeyCodes, string comment, MethodInfo method)
{
    public readonly KeyCode keyCode = keyCode;
    public readonly KeyCode[] subKeyCodes = subKeyCodes;
    public readonly string comment = comment;
    public readonly MethodInfo method = method;

    public bool IsTriggered => Controls.WentDown(keyCode.Key()) && subKeyCodes.All(key => Controls.IsHeld(key.Key()));
    /// <summary>One of its further keys was pressed, and its own may follow.</summary>
    public bool MayFollow => !Controls.IsHeld(keyCode.Key()) && subKeyCodes.Any(key => Controls.WentDown(key.Key()));

    public override string ToString() => subKeyCodes.Length > 0
        ? $"<color=#FAD656>{string.Join(" + ", subKeyCodes)} + {keyCode}</color>: {comment}"
        : $"<color=#FAD656>{keyCode}</color>: {comment}";
}
