namespace KestromModule.HotKeyView;

/// <summary>Runs a method of the current page or of an open popup when its keys are pressed.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HotKeyAttribute(string comment, KeyCode keyCode, params KeyCode[] subKeyCodes) : Attribute
{
    public HotKeyAttribute(KeyCode keyCode, string comment, params KeyCode[] subKeyCodes) : this(comment, keyCode, subKeyCodes) { }

    public KeyCode KeyCode { get; } = keyCode;
    /// <summary>Held while the other is pressed.</summary>
    public KeyCode[] SubKeyCodes { get; } = subKeyCodes;
    public string Comment { get; } = comment;
}
