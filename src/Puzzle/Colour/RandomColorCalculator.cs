namespace Tessaro;

public sealed class RandomColorCalculator : IColorCalculator
{
    public Queue<ColorIndex> GenerateColorQueue(int queueCount, List<ColorIndex> colors) =>
        new(MathUtility.Shuffle(ColorPool.Of(queueCount, colors)));
}
