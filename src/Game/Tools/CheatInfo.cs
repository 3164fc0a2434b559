using System.Reflection;

namespace KestromModule.CheatPad;

/// A cheat that something on the screen offers.
public sealed record CheatInfo(object caller, MethodInfo method, CheatAttribute attribute)
{
    public void Run() => method.Invoke(caller, BindingFlags.DoNotWrapExceptions, null, null, null);
}
