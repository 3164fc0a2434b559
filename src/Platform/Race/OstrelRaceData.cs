using KestromPlatform.Ostrel;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>What one look at the race has found: what is on offer, how the player's race stands, and what it has brought once it is over.</summary>
public sealed class OstrelRaceData(
    RankingDocument? rankingDocument = null, LeaderboardData? leaderboardData = null, ReceiveRewardResult? receiveRewardResult = null)
{
    public RankingDocument? RankingDocument { get; private set; } = rankingDocument;
    public LeaderboardData? LeaderboardData => leaderboardData;
    public ReceiveRewardResult? ReceiveRewardResult => receiveRewardResult;

    public void ChangeRankingDocument(RankingDocument? newRankingDocument) => RankingDocument = newRankingDocument;
}
