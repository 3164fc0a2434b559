namespace KestromModule.Utility;

/// <summary>Offers the names of a type's public static fields as the choices for a value. Nothing uses it yet.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StaticFieldNamesInClass(Type type) : Attribute
{
    public string[] fieldNames { get; set; } =
        [.. type.GetFields(System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.Static).Select(field => field.Name)];
}
