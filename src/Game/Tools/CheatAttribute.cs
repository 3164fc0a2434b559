namespace KestromModule.CheatPad;

/// <summary>Makes a method without arguments of a page or popup a button of the developer's panel.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute(string buttonName) : Attribute
{
    public string ButtonName { get; } = buttonName;
}
