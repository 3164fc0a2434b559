namespace KestromPlatform.Ostrel;

/// <summary>One kind of race as the game describes it. The client serves any number of them side by side.</summary>
public interface IOstrelUser
{
    string Key { get; }
    /// <summary>What a submit adds to the score.</summary>
    int SubmitScoreDelta { get; }
    /// <summary>Once so much is not known to the service yet, submits add nothing more.</summary>
    int AllowedLocalServerScoreDiffWithBackup { get; }
    /// <summary>The player's, as the others see it.</summary>
    string Name { get; }
    int GetTier(RankingDocument? targetRanking);
    /// <summary>The race to take part in, of all that there are.</summary>
    RankingDocument? SelectRanking(RankingDocument[] rankings);
    bool IsTarget(RankingDocument ranking);
    OstrelItemData CreateOstrelItemData(string name, LeaderboardValue? leaderboardValue, int rank);
}
