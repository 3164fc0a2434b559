namespace KestromPlatform.Ostrel;

/// <summary>How far the race client has come with what the service knows of the player.</summary>
public enum OstrelState { TryInitialize = 0, Ready = 1, FailInitialize = 2 }
