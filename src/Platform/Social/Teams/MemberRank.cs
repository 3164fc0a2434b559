namespace KestromPlatform.Corvin;

/// <summary>What a player is in a team.</summary>
public enum MemberRank { None = 0, Awaiting = 1, Member = 2, CoLeader = 3, Leader = 4 }
