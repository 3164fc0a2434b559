namespace KestromPlatform.Store;

public sealed class RestoreOutput : CoreOutput;
