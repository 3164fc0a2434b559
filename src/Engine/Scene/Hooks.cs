using System.Reflection;

namespace Fennoway.Engine;

/// <summary>The hooks that run every frame. Only components that override one are called for it.</summary>
[Flags]
enum Hooks { None = 0, EachFixedStep = 1, EachFrame = 2, LateInFrame = 4 }

static class HooksOf
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static Hooks Type(Type type) =>
        Has(type, nameof(Component.EachFixedStep), Hooks.EachFixedStep)
        | Has(type, nameof(Component.EachFrame), Hooks.EachFrame)
        | Has(type, nameof(Component.LateInFrame), Hooks.LateInFrame);

    static Hooks Has(Type type, string name, Hooks hook) =>
        type.GetMethod(name, Any, [])!.DeclaringType == typeof(Component) ? Hooks.None : hook;
}
