namespace KestromModule.Utility;

public static class CollectionExtension
{
    sealed class State { public Random? Random; }

    static Random RandomCache => Run.Get<State>().Random ??= Dice.Another();

    /// <summary>The same elements in another order with every walk.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> collection, Random? random = null)
    {
        random ??= RandomCache;
        return collection.OrderBy(_ => random.Next());
    }

    public static bool IsEmpty<T>(this IEnumerable<T> collection) => !collection.Any();

    /// <summary>Leaves out every occurrence of the item.</summary>
    public static IEnumerable<T> Except<T>(this IEnumerable<T> collection, T item) =>
        collection.Where(e => !EqualityComparer<T>.Default.Equals(e, item));
}
