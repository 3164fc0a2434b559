namespace KestromModule.Utility;

/// <summary>The neighbours of an item, found at its first place in the list.</summary>
public static class ListExtension
{
    public static T NextOf<T>(this IList<T> list, T item) =>
        PlaceOf(list, item) is var at && at + 1 < list.Count ? list[at + 1] : throw new ArgumentException("마지막 아이템입니다.");

    public static T? NextOrDefault<T>(this IList<T> list, T item) =>
        PlaceOf(list, item) is var at && at + 1 < list.Count ? list[at + 1] : default;

    public static T NextOrFirst<T>(this IList<T> list, T item) => list[(PlaceOf(list, item) + 1) % list.Count];

    public static T PrevOf<T>(this IList<T> list, T item) =>
        PlaceOf(list, item) is var at && at > 0 ? list[at - 1] : throw new ArgumentException("첫 번째 아이템입니다.");

    public static T? PrevOrDefault<T>(this IList<T> list, T item) =>
        PlaceOf(list, item) is var at && at > 0 ? list[at - 1] : default;

    public static T PrevOrLast<T>(this IList<T> list, T item) => PlaceOf(list, item) is var at && at > 0 ? list[at - 1] : list[^1];

    static int PlaceOf<T>(IList<T> list, T item) =>
        list.IndexOf(item) is var at and >= 0 ? at : throw new ArgumentException("포함된 아이템이 아닙니다.");
}
