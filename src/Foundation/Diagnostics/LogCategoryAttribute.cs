namespace KestromPlatform.Diagnostics;

[AttributeUsage(AttributeTargets.All)]
public sealed class LogCategoryAttribute(string category) : Attribute
{
    public readonly string category = category;
}
