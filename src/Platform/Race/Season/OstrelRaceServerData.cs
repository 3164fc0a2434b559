using System.Globalization;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>A season as the race service keeps it. The names and their order are the service's. Nothing uses it yet.</summary>
public sealed class OstrelRaceServerData
{
    public string rankingId = "";
    public int seasonNumber;
    public string rankingType = OstrelRaceDataHelper.RaceRankingType;
    public Dictionary<string, Dictionary<string, int>> rewardInfo = new()
    {
        ["1"] = new() { ["coin"] = 100 },
        ["2"] = new() { ["coin"] = 50 },
        ["3"] = new() { ["coin"] = 30 },
    };
    public Dictionary<string, int> groupSizeInfo = [];
    public Dictionary<string, string> tierGroupMap = [];
    public Dictionary<string, int> tierGroupCapacityMap = [];
    public int[] tierClassificationInfo = [];
    public DateTimeHolder? startTime, endTime;
    public int dummyTime;
    public DateTimeHolder? lastTimeToJoin, lastTimeToCreateTable;
    public MetaData metaData = new();
    public bool isAlive, isJoinable;
    public List<Scheduler> scheduler = [];
    public Dictionary<string, int[]> dummyStartScores = [], dummyEndScores = [];
    public List<int> dummyCounts = [], dummyUpdateSteps = [];

    public sealed class MetaData
    {
        public int goal;
        public Dictionary<string, int[]> dummyMinimumStepSizes = [], dummyMaximumStepSizes = [];
        public Dictionary<string, int> minimumLevelToClaimReward = [];
    }

    /// <summary>Something that the service does every so many milliseconds.</summary>
    public sealed record Scheduler(string name, int tick);

    public static OstrelRaceServerData CreateData(OstrelRaceDataCreateParam param)
    {
        if (!param.IsValid) throw new ArgumentException("파라미터가 유효하지 않습니다.");
        var tiers = Enumerable.Range(1, param.TierCount).Select(tier => tier.ToString(CultureInfo.InvariantCulture)).ToArray();
        return new OstrelRaceServerData
        {
            rankingId = param.RankingId,
            seasonNumber = param.seasonNumber,
            groupSizeInfo = ForEachTier(param.groupSize),
            tierClassificationInfo = param.tierSeparateLevels!,
            startTime = new DateTimeHolder(param.startTime!),
            endTime = new DateTimeHolder(param.endTime!),
            dummyTime = param.dummyTime,
            lastTimeToJoin = new DateTimeHolder(param.lastJoinTime!),
            lastTimeToCreateTable = new DateTimeHolder(param.lastTableCreateTime!),
            metaData = new MetaData
            {
                goal = param.goalLevelCount,
                dummyMinimumStepSizes = ForEachTier(param.dummyMinSteps!),
                dummyMaximumStepSizes = ForEachTier(param.dummyMaxSteps!),
                minimumLevelToClaimReward = ForEachTier(param.goalLevelCount),
            },
            scheduler =
            [
                new("setRaceDummies", param.intervalSetDummyMillisecond),
                new("updateRaceDummies", param.intervalUpgradeDummyMillisecond),
                new("updateRaceGroupStatus", param.intervalStateCheckMillisecond),
            ],
            dummyStartScores = ForEachTier(param.dummyStartScores!),
            dummyEndScores = ForEachTier(param.dummyEndScores!),
            dummyCounts = [.. tiers.Select(_ => param.DummyCount)],
        };

        Dictionary<string, T> ForEachTier<T>(T value) => tiers.ToDictionary(tier => tier, _ => value);
    }
}
