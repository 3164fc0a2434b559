using System.Reflection;

namespace Fennoway.Engine;

/// <summary>What the phone calls back. The game derives from it and gives its methods the names of the phone's interface.</summary>
public abstract class PhoneListener(string interfaceName)
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public string Interface { get; } = interfaceName;

    /// <summary>The phone's side of it: calls the method of that name.</summary>
    public void Hear(string method, params object?[] arguments)
    {
        var types = Array.ConvertAll(arguments, a => a?.GetType() ?? typeof(object));
        var heard = GetType().GetMethod(method, Any, types) ?? GetType().GetMethod(method, Any)
            ?? throw new PhoneException($"{GetType().Name} does not listen to {Interface}.{method}");
        heard.Invoke(this, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}
