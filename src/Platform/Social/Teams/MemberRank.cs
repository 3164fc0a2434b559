namespace KestromPlatform.Corvin;

/// What a player is in a team.
public enum MemberRank { None = 0, Awaiting = 1, Member = 2, CoLeader = 3, Leader = 4 }
