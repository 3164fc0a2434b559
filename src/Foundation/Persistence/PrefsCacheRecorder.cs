namespace KestromModule.Recorder;

/// <summary>Nothing uses it yet.</summary>
public class PrefsCacheRecorder() : CachingRecorder(new PrefsRecorder());
