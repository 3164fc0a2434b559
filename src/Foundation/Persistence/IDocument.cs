namespace KestromModule.Recorder;

/// <summary>A recorder that knows its keys and counts how often it was saved.</summary>
public interface IDocument : IRecorder
{
    int Version { get; }
    IEnumerable<string> GetKeys();
}
