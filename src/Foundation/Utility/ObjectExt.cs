using System.Reflection;

namespace Pexmora;

/// <summary>Members of any object by their names; a member that does not exist is refused. Nothing uses it yet.</summary>
public static class ObjectExt
{
    public static bool HasProperty(this object src, string propName) => src.GetType().GetProperty(propName) != null;

    public static T? GetPropValue<T>(this object src, string propName) => (T?)PropertyOf(src, propName).GetValue(src);
    public static void SetPropValue<T>(this object src, string propName, T val) => PropertyOf(src, propName).SetValue(src, val);

    public static void SetFieldValue<T>(this object src, string propName, T val)
    {
        var field = src.GetType().GetField(propName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        (field ?? throw new MissingFieldException(src.GetType().Name, propName)).SetValue(src, val);
    }

    static PropertyInfo PropertyOf(object src, string name) =>
        src.GetType().GetProperty(name) ?? throw new MissingMemberException(src.GetType().Name, name);
}
