namespace KestromModule.Utility;

/// <summary>Steps through the named values, in the order of their numbers. Nothing uses it yet.</summary>
public static class EnumExtension
{
    public static T NextOrFirst<T>(this T src) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return values[(Array.IndexOf(values, src) + 1) % values.Length];
    }

    public static T PrevOrLast<T>(this T src) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return Array.IndexOf(values, src) switch
        {
            < 0 => throw new ArgumentOutOfRangeException(nameof(src)),
            0 => values[^1],
            var at => values[at - 1],
        };
    }
}
