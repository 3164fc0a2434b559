namespace KestromPlatform.Corvin;

/// <summary>What a message of a team's chat is.</summary>
public enum ChatType { None = 0, Normal = 1, System = 2, HeartRequest = 3, JoinRequest = 4, Kicked = 5, Event = 6, Gift = 7 }
