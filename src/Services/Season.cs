using System.Globalization;
using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>The races that begin between one Monday and the next, as the game hears of them. Each takes two weeks, so that one level a day is enough
/// for the goal.</summary>
/// <param name="Since">When the one began of which this is said; whoever is in none could begin now.</param>
sealed record Season(int SeasonNumber, [property: JsonIgnore] long Now, [property: JsonIgnore] long Since)
{
    public const int GroupSize = 5, Goal = 10, Tiers = 3;
    const string Name = "velkrit-race-";
    const long Week = 7 * 24 * 3600 * 1000L;
    static readonly long First = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    static readonly Dictionary<string, Dictionary<string, int>> Rewards =
        new() { ["1"] = new() { ["coin"] = 100 }, ["2"] = new() { ["coin"] = 50 }, ["3"] = new() { ["coin"] = 30 } };

    public static int PaidPlaces => Rewards.Count;

    public static Season At(long now) => new((int)Math.Max(0, (now - First) / Week) + 1, now, now);

    /// <summary>None where no race is called so.</summary>
    public static Season? Find(string rankingId, long now)
    {
        if (!rankingId.StartsWith(Name, StringComparison.Ordinal)) return null;
        _ = int.TryParse(rankingId.AsSpan(Name.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var number);
        return number > 0 && number <= At(now).SeasonNumber ? new Season(number, now, now) : null;
    }

    long Start => First + (SeasonNumber - 1) * Week;
    long LastToJoin => Start + Week;
    [JsonIgnore] public long End => Since + 2 * Week;

    public string RankingId => Name + SeasonNumber.ToString(CultureInfo.InvariantCulture);
    public string RankingType => "race";
    public Dictionary<string, Dictionary<string, int>> RewardInfo => Rewards;
    public Dictionary<string, int> GroupSizeInfo => EachTier(GroupSize);
    public int[] TierClassificationInfo => [80, 140];
    public Dictionary<string, string> TierGroupMap => [];
    public Dictionary<string, int> TierGroupCapacityMap => [];
    public string StartTime => Wire.Iso(Start);
    public string EndTime => Wire.Iso(End);
    public string LastTimeToJoin => Wire.Iso(LastToJoin);
    public string LastTimeToCreateTable => LastTimeToJoin;
    public RaceRules MetaData => new(Goal, EachTier(Goal));
    public bool IsAlive => Now < End;
    public bool IsJoinable => Now < LastToJoin;

    public sealed record RaceRules(int Goal, Dictionary<string, int> MinimumLevelToClaimReward);

    static Dictionary<string, int> EachTier(int value) =>
        Enumerable.Range(1, Tiers).ToDictionary(tier => tier.ToString(CultureInfo.InvariantCulture), _ => value);
}
