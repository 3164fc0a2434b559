namespace KestromPlatform.Ostrel;

/// What a finished race has brought.
public sealed class ReceiveRewardResult(ReceiveRewardResponse response)
{
    public readonly ReceiveRewardResultType result = response.result switch
    {
        "success" => response.reason == "not ranked" ? ReceiveRewardResultType.SuccessButNotRanked : ReceiveRewardResultType.Success,
        "failure" => GetDetailResultFromFailureReason(response.reason),
        _ => ReceiveRewardResultType.FailUnknownResultCase,
    };

    /// How many of which thing.
    public readonly Dictionary<string, int>? rewardInfo = response.reward;

    public bool IsAllowRemoveCacheAfterClaim => result == ReceiveRewardResultType.Success;
    /// There is nothing to claim.
    public bool IsAllowRemoveCacheBeforeClaim => result
        is ReceiveRewardResultType.SuccessButNotRanked or ReceiveRewardResultType.FailAlreadyClaimed or ReceiveRewardResultType.FailRankingNotFound;

    static ReceiveRewardResultType GetDetailResultFromFailureReason(string? reason) => reason switch
    {
        "invalid input" => ReceiveRewardResultType.FailInvalidInput,
        "ranking not found" => ReceiveRewardResultType.FailRankingNotFound,
        "Ranking is still ongoing" => ReceiveRewardResultType.FailStillOngoing,
        "rewards have been claimed by the user" => ReceiveRewardResultType.FailAlreadyClaimed,
        "" => ReceiveRewardResultType.FailServerException,
        _ => ReceiveRewardResultType.FailUnknowReasonCase,
    };
}
