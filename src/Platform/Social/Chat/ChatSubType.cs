namespace KestromPlatform.Corvin;

/// <summary>What has happened in the team, as a system message tells it.</summary>
public enum ChatSubType { None = 0, Join = 1, Leave = 2, Kicked = 3, AcceptJoin = 4, Promote = 5, Demote = 6 }
