namespace Tessaro;

/// <summary>Orders the colours so that pieces that come in this order never fill the row.</summary>
public sealed class ClearableColorCalculator : IColorCalculator
{
    const int MostTries = 5000;

    public Queue<ColorIndex> GenerateColorQueue(int queueCount, List<ColorIndex> colors)
    {
        var pool = ColorPool.Of(queueCount, colors);
        var sequence = new List<ColorIndex>(queueCount);
        // Slots of the row, and three more for each match made on the way.
        var budget = Controller.AllowedMemoryCount;
        for (var tries = 0; tries < MostTries && sequence.Count < queueCount; tries++)
        {
            var candidate = Utility.PickRandom(pool);
            var completes = sequence.Count(color => color == candidate) % 3 == 2;
            if (completes || budget - sequence.Count >= 2)
            {
                if (completes) budget += 3;
                sequence.Add(candidate);
                pool.Remove(candidate);
                continue;
            }
            // One slot left and no match: the last two pieces were a dead end.
            for (var i = 0; i < 2; i++)
            {
                pool.Add(sequence[^1]);
                sequence.RemoveAt(sequence.Count - 1);
            }
        }
        return new(sequence);
    }
}
