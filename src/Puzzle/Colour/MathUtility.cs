using KestromModule.Utility;

namespace Tessaro;

public static class MathUtility
{
    /// <summary>Seeded from the engine's source of luck, so that a seeded test repeats itself.</summary>
    sealed class State { public Random? randomCache; }

    static readonly int[] primeNumbers = [17, 13, 11, 7, 5, 3, 2];

    public static Random RandomCache => Run.Get<State>().randomCache ??= Dice.Another();

    /// <summary>Each walk over the result is an order of its own.</summary>
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> collection, Random? random = null) =>
        CollectionExtension.Shuffle(collection, random ?? RandomCache);

    public static bool IsPrime(int candidate)
    {
        if (candidate % 2 == 0) return candidate == 2;
        for (long divisor = 3; divisor * divisor <= candidate; divisor += 2)
            if (candidate % divisor == 0) return false;
        return candidate != 1;
    }

    public static (int, int) EstimatedSize(int totalTileCount)
    {
        if (totalTileCount % 2 == 1) return (-1, -1);
        var side = Array.Find(primeNumbers, prime => totalTileCount % prime == 0);
        return side == 0 ? (-1, -1) : (side, side);
    }

    /// <summary>Values that each occur three times, in any order.</summary>
    public static Queue<ColorIndex> Create3MatchColorQueue(int length)
    {
        var values = new ColorIndex[length / 3];
        for (var i = 0; i < values.Length; i++) values[i] = (ColorIndex)Dice.Range(1, 1000);
        return new(Shuffle(Enumerable.Range(0, length)).Select(place => values[place % values.Length]));
    }
}
