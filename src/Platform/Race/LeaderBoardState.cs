namespace KestromPlatform.OstrelRace.Template;

/// Where the player is in a race.
public enum LeaderBoardState { NotJoined = 0, Progressing = 1, Finished = 2 }
