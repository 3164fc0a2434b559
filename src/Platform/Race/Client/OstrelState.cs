namespace KestromPlatform.Ostrel;

/// How far the race client has come with what the service knows of the player.
public enum OstrelState { TryInitialize = 0, Ready = 1, FailInitialize = 2 }
