namespace KestromModule.CheatPad;

/// Makes a method without arguments of a page or popup a button of the developer's panel.
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute(string buttonName) : Attribute
{
    public string ButtonName { get; } = buttonName;
}
