using NVorbis;

namespace Fennoway.Engine;

/// <summary>Decodes an Ogg file while it is read.</summary>
sealed class OggSource(byte[] file) : ISampleSource
{
    readonly VorbisReader reader = new(new MemoryStream(file));
    /// <summary>A fifth of a second of music. Woken more often, for less each time, the decoder takes a third more.</summary>
    readonly float[] piece = new float[16384];

    public int Channels => reader.Channels;
    public int Rate => reader.SampleRate;
    public ArraySegment<float> Next() => new(piece, 0, reader.ReadSamples(piece));
    public void Rewind() => reader.SamplePosition = 0;
}
