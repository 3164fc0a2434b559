namespace KestromModule.Utility;

/// <summary>Normally distributed numbers. Nothing uses it yet.</summary>
public static class GaussianRandom
{
    const int RandomTryCount = 500;

    sealed class State { public Random? Random; }

    static Random Rand => Run.Get<State>().Random ??= Dice.Another();

    public static double NextNormal()
    {
        double u1 = Rand.NextDouble(), u2 = Rand.NextDouble();
        // 1 - u is never 0, whose logarithm would be infinite.
        return Math.Sqrt(-2 * Math.Log(1 - u1)) * Math.Sin(2 * Math.PI * (1 - u2));
    }

    public static double Next(double mean, double stdDeviation) => NextNormal() * stdDeviation + mean;

    /// <summary>Between the bounds, or the mean when chance never hits between them.</summary>
    public static double NextClamped(double mean, double stdDeviation, double min, double max)
    {
        for (var i = 0; i < RandomTryCount; i++)
            if (Next(mean, stdDeviation) is var value && min < value && value < max) return value;
        return mean;
    }
}
