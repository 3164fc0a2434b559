namespace Fennoway.Engine;

/// <summary>The engine's source of luck. A test seeds it.</summary>
public static class Dice
{
    sealed class State { public Random Random = new(); }

    public static Random Random => Run.Get<State>().Random;
    public static void Seed(int seed) => Run.Get<State>().Random = new Random(seed);

    /// <summary>A generator of one's own, whose draws leave this one alone.</summary>
    public static Random Another() => new(Random.Next());

    /// <summary>From low up to, but never, high.</summary>
    public static int Range(int low, int high) => low >= high ? low : Random.Next(low, high);
    public static float Range(float low, float high) => low + (high - low) * Random.NextSingle();
}
