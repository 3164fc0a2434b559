namespace KestromPlatform.Corvin.TeamLog;

/// <summary>What the player has done in their team. The names are told.</summary>
public enum TeamLogAction
{
    Join = 0, Leave = 1, Decline = 2, Kick = 3, Promote = 4, Edit = 5, Create = 6, Chat = 7, Ask_Lives = 8, Help = 9, Team_reward = 10,
}
