using System.Reflection;

namespace KestromModule.CheatPad;

/// <summary>A cheat that something on the screen offers.</summary>
public sealed record CheatInfo(object caller, MethodInfo method, CheatAttribute attribute)
{
    public void Run() => method.Invoke(caller, BindingFlags.DoNotWrapExceptions, null, null, null);
}
