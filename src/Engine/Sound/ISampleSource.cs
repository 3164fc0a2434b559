namespace Fennoway.Engine;

/// <summary>Gives the samples of a sound one after another, the channels side by side.</summary>
interface ISampleSource
{
    int Channels { get; }
    int Rate { get; }
    /// <summary>As many as suit it; none at the end. They stand until the next call.</summary>
    ArraySegment<float> Next();
    void Rewind();
}
