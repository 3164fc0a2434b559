namespace KestromPlatform.Store;

/// How far the way to the store is open.
public enum InitStateType { None = 0, Initializing = 1, Initialized = 2 }
