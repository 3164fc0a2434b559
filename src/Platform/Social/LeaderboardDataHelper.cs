namespace KestromPlatform.Lumeth.Template;

/// Sends the player's scores to the leaderboards. There are none yet.
public static class LeaderboardDataHelper
{
    public static void UploadPlayerData(int score1, int score2, object? metaData) { }
}
