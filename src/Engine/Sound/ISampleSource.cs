namespace Fennoway.Engine;

/// Gives the samples of a sound one after another, the channels side by side.
interface ISampleSource
{
    int Channels { get; }
    int Rate { get; }
    /// How many were read; none at the end.
    int Read(Span<float> samples);
    void Rewind();
}
