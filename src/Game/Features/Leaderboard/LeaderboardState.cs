namespace KestromPlatform.Lumeth.Template;

public enum LeaderboardState { None = 0, Loading = 1, Connected = 2, Disconnected = 3 }
