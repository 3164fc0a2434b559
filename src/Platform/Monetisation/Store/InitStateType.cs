namespace KestromPlatform.Store;

/// <summary>How far the way to the store is open.</summary>
public enum InitStateType { None = 0, Initializing = 1, Initialized = 2 }
