using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Record;

namespace Fennoway.Game;

/// <summary>The game's race: each cleared level is a point, and whoever is about as far plays against each other.</summary>
public sealed class OstrelRaceUser : IOstrelUser
{
    public string Key => OstrelRaceHelper.RaceKeyString;
    public int SubmitScoreDelta => 1;
    public int AllowedLocalServerScoreDiffWithBackup => int.MaxValue;
    public string Name => ExternalFunctionsDelegate.MyName;

    /// <summary>From 1.</summary>
    public int GetTier(RankingDocument? rankingDocument)
    {
        Debugger.Assert(rankingDocument != null, "OstrelRaceUser :: GetTier : Invalid Input");
        return 1 + (rankingDocument?.tierClassificationInfo ?? []).TakeWhile(level => PlayerInfo.HighestOpenedLevelIndex >= level).Count();
    }

    /// <summary>The oldest one: a race that has ended stays until the player has seen it.</summary>
    public RankingDocument? SelectRanking(RankingDocument[] rankings) => rankings.OrderBy(ranking => ranking.seasonNumber).FirstOrDefault(IsTarget);

    public bool IsTarget(RankingDocument ranking) =>
        ranking.rankingType == OstrelRaceDataHelper.RaceRankingType && ranking.rankingId == $"{Key}-{ranking.seasonNumber}";

    public OstrelItemData CreateOstrelItemData(string name, LeaderboardValue? leaderboardValue, int rank) =>
        OstrelRaceItemData.Create(name, leaderboardValue, rank);
}
