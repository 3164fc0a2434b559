/*
 * Tells the outcomes of joining apart: 0 and 1 mean the service has the player in a group, the
 * rest why not.
 */
namespace KestromPlatform.Ostrel;

/// <summary>How it went to join a race.</summary>
public enum JoinResultType
{
    Success = 0,
    AlreadyJoined = 1,
    FailUnknownReasonCase = 2,
    FailInvalidInput = 3,
    FailNoRankingAvailable = 4,
    FailCannotRegisterToThisRanking = 5,
    FailServerException = 6,
    FailGetRankingsIsNull = 7,
    FailRegisterIsNull = 8,
    FailCouldNotFindTargetRanking = 9,
    FailInitialize = 10,
    FailUnknownResultCase = 11,
}
