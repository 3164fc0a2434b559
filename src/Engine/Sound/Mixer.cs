namespace Fennoway.Engine;

/// <summary>Adds up what plays. A sound device pulls from it, on a thread of its own.</summary>
public sealed class Mixer
{
    /// <summary>Samples a second for each of the two channels.</summary>
    public const int Rate = 44100;

    readonly Lock gate = new();
    volatile Track[] tracks = [];
    volatile float volume;
    volatile bool isPaused;

    public float Volume { get => volume; set => volume = value; }
    public bool IsPaused { get => isPaused; set => isPaused = value; }

    internal void Add(Track track)
    {
        lock (gate) tracks = [.. tracks, track];
    }

    /// <summary>Fills the block with left and right in turn.</summary>
    public void Read(Span<float> block)
    {
        block.Clear();
        var hasEnded = false;
        foreach (var track in tracks) hasEnded |= !track.AddTo(block, volume, isPaused);
        if (hasEnded)
            lock (gate) tracks = [.. tracks.Where(t => !t.HasEnded)];
        foreach (ref var sample in block) sample = Bend(sample);
    }

    /// <summary>Several loud sounds together pass full level: above the knee they grow ever less, where a cut would rattle.</summary>
    static float Bend(float sample)
    {
        const float Knee = 0.8f;
        var over = Math.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(over / (1 - Knee)), sample);
    }
}
