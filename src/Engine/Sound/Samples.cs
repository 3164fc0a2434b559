namespace Fennoway.Engine;

/// <summary>A whole sound, decoded.</summary>
sealed record Samples(float[] Values, int Channels, int Rate)
{
    public static Samples All(ISampleSource source)
    {
        var values = new List<float>();
        var block = new float[4096 * source.Channels];
        for (int read; (read = source.Read(block)) > 0;) values.AddRange(block.AsSpan(0, read));
        return new Samples([.. values], source.Channels, source.Rate);
    }
}

/// <summary>Reads from a decoded sound; many may read the same.</summary>
sealed class KeptSource(Samples samples) : ISampleSource
{
    int next;

    public int Channels => samples.Channels;
    public int Rate => samples.Rate;

    public int Read(Span<float> block)
    {
        var count = Math.Min(block.Length, samples.Values.Length - next);
        samples.Values.AsSpan(next, count).CopyTo(block);
        next += count;
        return count;
    }

    public void Rewind() => next = 0;
}
