namespace KestromPlatform.Ostrel;

/// The races that the player has not confirmed yet, and his group in each.
public sealed class GetRankingDocumentsResult : Reply
{
    public RankingDocument[]? rankings;
    public GroupDocument[]? groups;
    public DateTime serverTime;
}
