namespace KestromPlatform.OstrelRace.Template;

/// <summary>What is chosen for one season of races. Made-up racers fill the groups; each of them has their place in the lists.</summary>
public sealed class OstrelRaceDataCreateParam
{
    public string? rankingId;
    public int seasonNumber;
    /// <summary>The levels at which the next tier begins.</summary>
    public int[]? tierSeparateLevels;
    /// <summary>With the player.</summary>
    public int groupSize;
    public OstrelRaceDataDateTime? startTime, endTime, lastJoinTime, lastTableCreateTime;
    public int goalLevelCount;
    public int dummyTime;
    public int[]? dummyMinSteps, dummyMaxSteps, dummyStartScores, dummyEndScores;
    public int intervalSetDummyMillisecond = 5000, intervalUpgradeDummyMillisecond, intervalStateCheckMillisecond = 3000;

    public int DummyCount => groupSize - 1;
    public int TierCount => (tierSeparateLevels?.Length ?? 0) + 1;
    public string RankingId => $"{rankingId}-{seasonNumber}";

    public bool IsValid => !string.IsNullOrEmpty(rankingId) && tierSeparateLevels != null && groupSize > 0
        && startTime != null && endTime != null && lastJoinTime != null && lastTableCreateTime != null
        && goalLevelCount > 0 && dummyTime >= 0 && intervalUpgradeDummyMillisecond > 100
        && new[] { dummyMinSteps, dummyMaxSteps, dummyStartScores, dummyEndScores }.All(racers => racers?.Length == DummyCount);

    /// <summary>The game's race. Its season and its times are still to be chosen.</summary>
    public static OstrelRaceDataCreateParam CreateVelkritDefault(bool isTest) => new()
    {
        rankingId = OstrelRaceHelper.RaceKeyString,
        tierSeparateLevels = [80, 140],
        groupSize = 5,
        goalLevelCount = 10,
        dummyTime = isTest ? 1 : 10,
        intervalUpgradeDummyMillisecond = isTest ? 30_000 : 3_600_000,
        dummyMinSteps = [1, 1, 2, 3],
        dummyMaxSteps = [1, 2, 3, 4],
        dummyStartScores = [0, 0, 0, 0],
        dummyEndScores = [10, 10, 10, 10],
    };
}
