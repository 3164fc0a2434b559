/*
 * Translates the service's wording of a registration into a JoinResultType and carries the
 * standings along with it. The reason is looked at only when the result is "failure".
 */
namespace KestromPlatform.Ostrel;

/// <summary>The service's answer to who wants to join.</summary>
public sealed class JoinResult(RegisterResult registerResult, LeaderboardData? leaderboardData)
{
    public readonly JoinResultType result = registerResult.result switch
    {
        "success" => JoinResultType.Success,
        "In a group" => JoinResultType.AlreadyJoined,
        "failure" => GetDetailResultFromFailureReason(registerResult.reason),
        _ => JoinResultType.FailUnknownResultCase,
    };

    public readonly LeaderboardData? leaderboardData = leaderboardData;

    /// <summary>
    /// Matches are exact, case included. An empty reason means FailServerException, while a missing
    /// one (null) falls through to FailUnknownReasonCase.
    /// </summary>
    static JoinResultType GetDetailResultFromFailureReason(string? reason) => reason switch
    {
        "invalid input" => JoinResultType.FailInvalidInput,
        "No Ranking Available" => JoinResultType.FailNoRankingAvailable,
        "Cannot register to this ranking" => JoinResultType.FailCannotRegisterToThisRanking,
        "" => JoinResultType.FailServerException,
        _ => JoinResultType.FailUnknownReasonCase,
    };
}
