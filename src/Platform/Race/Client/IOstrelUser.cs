namespace KestromPlatform.Ostrel;

/// One kind of race as the game describes it. The client serves any number of them side by side.
public interface IOstrelUser
{
    string Key { get; }
    /// What a submit adds to the score.
    int SubmitScoreDelta { get; }
    /// Once so much is not known to the service yet, submits add nothing more.
    int AllowedLocalServerScoreDiffWithBackup { get; }
    /// The player's, as the others see it.
    string Name { get; }
    int GetTier(RankingDocument? targetRanking);
    /// The race to take part in, of all that there are.
    RankingDocument? SelectRanking(RankingDocument[] rankings);
    bool IsTarget(RankingDocument ranking);
    OstrelItemData CreateOstrelItemData(string name, LeaderboardValue? leaderboardValue, int rank);
}
