using NVorbis;

namespace Fennoway.Engine;

/// <summary>Decodes an Ogg file while it is read.</summary>
sealed class OggSource(byte[] file) : ISampleSource
{
    readonly VorbisReader reader = new(new MemoryStream(file));

    public int Channels => reader.Channels;
    public int Rate => reader.SampleRate;
    public int Read(Span<float> samples) => reader.ReadSamples(samples);
    public void Rewind() => reader.SamplePosition = 0;
}
