namespace KestromModule.HotKeyView;

/// <summary>Runs a static method when its keys are pressed, wherever the player is.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GlobalHotKeyAttribute(string comment, KeyCode keyCode, params KeyCode[] subKeyCodes) : Attribute
{
    public GlobalHotKeyAttribute(KeyCode keyCode, string comment, params KeyCode[] subKeyCodes) : this(comment, keyCode, subKeyCodes) { }

    public KeyCode KeyCode { get; } = keyCode;
    /// <summary>Held while the other is pressed.</summary>
    public KeyCode[] SubKeyCodes { get; } = subKeyCodes;
    public string Comment { get; } = comment;
}
