namespace KestromPlatform.Diagnostics;

/// <summary>Nothing uses it yet.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class LogCategoryAttribute(string category) : Attribute
{
    public readonly string category = category;
}
