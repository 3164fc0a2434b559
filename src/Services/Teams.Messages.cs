using System.Text.Json.Serialization;

namespace Fennoway.Services;

sealed partial class Teams
{
    public record Search { public string Country { get; set; } = ""; [JsonPropertyName("search")] public string Words { get; set; } = ""; }
    public record Which { public string TeamId { get; set; } = ""; }

    public record Rules
    {
        public string TeamId { get; set; } = "";
        public string Description { get; set; } = "";
        public string Type { get; set; } = "";
        public int RequiredLevel { get; set; }
        public Dictionary<string, string>? MetaData { get; set; }
    }

    public record Founding : Rules
    {
        public string UserName { get; set; } = "";
        public string Country { get; set; } = "";
        public string Name { get; set; } = "";
        public int Score1 { get; set; }
        public int Score2 { get; set; }
    }

    public record Joining
    {
        public string TeamId { get; set; } = "";
        public string Name { get; set; } = "";
        public int Score1 { get; set; }
        public int Score2 { get; set; }
    }

    /// <summary>All that is said of a member; each call reads its part.</summary>
    public record About
    {
        public string TargetUserId { get; set; } = "";
        public string TeamId { get; set; } = "";
        public string UserName { get; set; } = "";
        public int Score1 { get; set; }
        public int Score2 { get; set; }
        public string Rank { get; set; } = "";
        public string DeleteType { get; set; } = "";
        public Dictionary<string, string>? MetaData { get; set; }
    }

    public record TeamList(int Capacity, IEnumerable<TeamData> Teams) : Answer;
    public record Founded(string TeamId) : Answer;
    public record TeamRead(int Capacity, TeamData Team, List<MemberData> Members) : Answer;
    public record Own(MemberData Member) : Answer;
}
