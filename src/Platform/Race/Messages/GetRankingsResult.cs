namespace KestromPlatform.Ostrel;

/// What is on offer now.
public sealed class GetRankingsResult : Reply
{
    public RankingDocument[]? rankings;
}
