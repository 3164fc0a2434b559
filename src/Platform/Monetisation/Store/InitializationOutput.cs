namespace KestromPlatform.Store;

public sealed class InitializationOutput : CoreOutput;
