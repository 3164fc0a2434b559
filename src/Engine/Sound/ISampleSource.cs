namespace Fennoway.Engine;

/// <summary>Gives the samples of a sound one after another, the channels side by side.</summary>
interface ISampleSource
{
    int Channels { get; }
    int Rate { get; }
    /// <summary>How many were read; none at the end.</summary>
    int Read(Span<float> samples);
    void Rewind();
}
