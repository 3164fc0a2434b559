using System.Reflection;

/// <summary>Nothing uses it yet.</summary>
public static class RandomExtension
{
    static readonly MethodInfo Copy = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>Another generator that goes on with the same numbers.</summary>
    public static Random DeepClone(this Random source) => (Random)Clone(source, []);

    // The platform keeps a generator's state in private objects and offers no way to copy it.
    static object Clone(object source, Dictionary<object, object> known)
    {
        if (known.TryGetValue(source, out var done)) return done;
        if (source is Array numbers) return numbers.Clone();
        var copy = known[source] = Copy.Invoke(source, null)!;
        for (var type = source.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.FieldType.IsPrimitive && field.GetValue(source) is { } part) field.SetValue(copy, Clone(part, known));
        return copy;
    }
}
