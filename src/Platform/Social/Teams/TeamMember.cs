using KestromPlatform.CommonDB;

namespace KestromPlatform.Corvin;

/// One player of a team, or one who waits to be let in.
public record struct TeamMember
{
    /// Hearts given to others.
    public int HelpCount { get; set; }
    public string? UserId { get; set; }
    public string? UserName { get; set; }
    public int Level { get; set; }
    public int Crown { get; set; }
    public string? TeamId { get; set; }
    public MemberRank Rank { get; set; }
    /// Teams that have not answered yet whether they may join.
    public List<string>? PendingTeamList { get; set; }
    public Dictionary<string, string>? MetaData { get; set; }
    public CommonDBData? Common { get; set; }
}
