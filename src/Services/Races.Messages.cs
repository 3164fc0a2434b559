using System.Text.Json.Serialization;

namespace Fennoway.Services;

sealed partial class Races
{
    /// <summary>All that is said of a race; each call reads its part.</summary>
    public record Question
    {
        public string RankingId { get; set; } = "";
        public string Tier { get; set; } = "";
        public string Name { get; set; } = "";
        public int Score { get; set; }
    }

    public record Value(string UserId, int Score, [property: JsonConverter(typeof(Raw))] string MetaData);

    /// <param name="Leaderboard">In the order of the places.</param>
    public record Group([property: JsonPropertyName("_id")] string Id, string RankingId, int SeasonNumber, int GroupSize,
        Dictionary<string, Value> Leaderboard, Dictionary<string, string> NameInfo, int Tier, Dictionary<string, Dictionary<string, int>> RewardInfo,
        string CreatedAt, string UpdatedAt, bool IsOver, int RemainingTime);

    public abstract record Standings(Group Group) : Answer
    {
        public int RemainingTime => Group.RemainingTime;
        public bool IsOver => Group.IsOver;
    }

    // The game looks for the same standings under another name after each call.
    public record Joined(Group Group) : Standings(Group) { public Dictionary<string, Value> RankingGroup => Group.Leaderboard; }
    public record GroupStandings(Group Group) : Standings(Group) { public Dictionary<string, Value> Ranking => Group.Leaderboard; }
    public record Submitted(Group Group) : Standings(Group) { public Dictionary<string, Value> Rankings => Group.Leaderboard; }

    public record Documents(IEnumerable<Season> Rankings, IEnumerable<Group> Groups, string ServerTime) : Answer;
    public record Offers(IEnumerable<Season> Rankings) : Answer;
    public record Reward([property: JsonPropertyName("reward")] Dictionary<string, int> Items) : Answer;
    public record AllRewards([property: JsonPropertyName("reward")] Dictionary<string, int> Items, IEnumerable<string> RankingIds) : Answer;
}
