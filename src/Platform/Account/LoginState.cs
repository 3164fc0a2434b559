namespace KestromPlatform.Thessil;

/// <summary>Where the log-in stands.</summary>
public enum LoginState { Connected = 0, DuplicateLogin = 1, Disconnected = 2, TryConnect = 3, SessionExpired = 4 }
