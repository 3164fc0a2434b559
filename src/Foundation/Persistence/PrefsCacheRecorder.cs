namespace KestromModule.Recorder;

public class PrefsCacheRecorder() : CachingRecorder(new PrefsRecorder());
