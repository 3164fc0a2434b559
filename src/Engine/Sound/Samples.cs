namespace Fennoway.Engine;

/// <summary>A whole sound, decoded.</summary>
sealed record Samples(float[] Values, int Channels, int Rate)
{
    public static Samples All(ISampleSource source)
    {
        var values = new List<float>();
        while (source.Next() is { Count: > 0 } piece) values.AddRange(piece);
        return new Samples([.. values], source.Channels, source.Rate);
    }
}

/// <summary>Reads from a decoded sound; many may read the same.</summary>
sealed class KeptSource(Samples samples) : ISampleSource
{
    bool isOver;

    public int Channels => samples.Channels;
    public int Rate => samples.Rate;

    public ArraySegment<float> Next()
    {
        if (isOver) return default;
        isOver = true;
        return samples.Values;
    }

    public void Rewind() => isOver = false;
}
