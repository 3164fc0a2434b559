using System.Text;

namespace KestromModule.Utility;

public static class EnumerableExtension
{
    public static void ForEach<T>(this IEnumerable<T> source, Action<T>? action)
    {
        foreach (var item in source) action?.Invoke(item);
    }

    public static string Join<T>(this IEnumerable<T> arr, string separator)
    {
        var text = new StringBuilder();
        foreach (var item in arr) text.Append(item).Append(separator);
        return text.Remove(text.Length - separator.Length, separator.Length).ToString();
    }

    public static string Join<T>(this IEnumerable<T> arr, char separator) => arr.Join(separator.ToString());

    public static T PickRandom<T>(this IEnumerable<T> arr)
    {
        CheckFilled(arr);
        return arr.ElementAt(Dice.Range(0, arr.Count()));
    }

    /// <summary>Up to count elements of different places, in another order with every walk.</summary>
    public static IEnumerable<T> PickRandom<T>(this IEnumerable<T> arr, int count)
    {
        CheckFilled(arr);
        return CollectionExtension.Shuffle(arr).Take(count);
    }

    public static T? PickRandomOrDefault<T>(this IEnumerable<T>? arr) => arr == null || arr.IsEmpty() ? default : arr.PickRandom();

    static void CheckFilled<T>(IEnumerable<T>? arr)
    {
        if (arr == null || arr.IsEmpty()) throw new Exception("리스트가 null이거나 인자가 없습니다.");
    }

    public static bool ContainsRange<T>(this IEnumerable<T> target, IEnumerable<T> other) => other.All(target.Contains);
    public static bool IsSubsetOf<T>(this IEnumerable<T> target, IEnumerable<T> other) => other.ContainsRange(target);

    // No extensions, since the platform's own of the same name would make every call ambiguous. These refuse an empty sequence.
    public static TSource MaxBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        source.OrderByDescending(keySelector).First();

    public static TSource MinBy<TSource, TKey>(IEnumerable<TSource> source, Func<TSource, TKey> keySelector) =>
        source.OrderBy(keySelector).First();

    /// <summary>Over and over; the target must hold at least one element.</summary>
    public static IEnumerable<T> RepeatInfinitely<T>(this IEnumerable<T> target) => target.RepeatWhile(static () => true);

    /// <summary>Asks before each element, and leaves it out when the answer is no.</summary>
    public static IEnumerable<T> RepeatWhile<T>(this IEnumerable<T> target, Func<bool> continueValidator)
    {
        while (true)
            foreach (var item in target)
            {
                if (!continueValidator()) yield break;
                yield return item;
            }
    }

    public static IEnumerable<T> RepeatUntil<T>(this IEnumerable<T> target, Func<bool> continueValidator) =>
        target.RepeatWhile(() => !continueValidator());
}
