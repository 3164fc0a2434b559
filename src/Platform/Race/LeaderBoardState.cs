namespace KestromPlatform.OstrelRace.Template;

/// <summary>Where the player is in a race.</summary>
public enum LeaderBoardState { NotJoined = 0, Progressing = 1, Finished = 2 }
