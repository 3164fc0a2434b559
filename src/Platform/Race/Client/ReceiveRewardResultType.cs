/*
 * Lists the outcomes that ReceiveRewardResult tells apart; explicit numbers keep each value fixed
 * when names are reordered.
 */
namespace KestromPlatform.Ostrel;

/// <summary>What became of a claim.</summary>
public enum ReceiveRewardResultType
{
    Success = 0,
    SuccessButNotRanked = 1,
    FailUnknowReasonCase = 2,
    FailInvalidInput = 3,
    FailRankingNotFound = 4,
    FailStillOngoing = 5,
    FailAlreadyClaimed = 6,
    FailServerException = 7,
    FailUnknownResultCase = 8,
}
