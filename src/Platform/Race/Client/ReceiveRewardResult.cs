/*
 * Turns the result and reason texts of a reward answer into one ReceiveRewardResultType, and
 * derives from it whether the race may be forgotten before or after a claim. The texts are
 * compared exactly, case included, so a changed wording ends in one of the unknown cases.
 */
namespace KestromPlatform.Ostrel;

/// <summary>What a finished race has brought.</summary>
public sealed class ReceiveRewardResult(ReceiveRewardResponse response)
{
    /// <summary>
    /// A success with the reason "not ranked" is kept apart, as it allows removal before a claim,
    /// not after. A null result falls to FailUnknownResultCase.
    /// </summary>
    public readonly ReceiveRewardResultType result = response.result switch
    {
        "success" => response.reason == "not ranked" ? ReceiveRewardResultType.SuccessButNotRanked : ReceiveRewardResultType.Success,
        "failure" => GetDetailResultFromFailureReason(response.reason),
        _ => ReceiveRewardResultType.FailUnknownResultCase,
    };

    /// <summary>How many of which thing.</summary>
    public readonly Dictionary<string, int>? rewardInfo = response.reward;

    public bool IsAllowRemoveCacheAfterClaim => result == ReceiveRewardResultType.Success;
    /// <summary>There is nothing to claim.</summary>
    public bool IsAllowRemoveCacheBeforeClaim => result
        is ReceiveRewardResultType.SuccessButNotRanked or ReceiveRewardResultType.FailAlreadyClaimed or ReceiveRewardResultType.FailRankingNotFound;

    /// <summary>
    /// A null reason matches no text and becomes FailUnknowReasonCase, which allows no removal.
    /// </summary>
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
