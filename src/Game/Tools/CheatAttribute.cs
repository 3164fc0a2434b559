namespace KestromModule.CheatPad;

/// Makes a method of a page or popup a button of the developer's panel.
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
