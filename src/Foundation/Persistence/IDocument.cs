namespace KestromModule.Recorder;

/// A recorder that knows its keys and counts how often it was saved.
public interface IDocument : IRecorder
{
    int Version { get; }
    IEnumerable<string> GetKeys();
}
