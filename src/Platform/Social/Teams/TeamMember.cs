using KestromPlatform.CommonDB;

namespace KestromPlatform.Corvin;

/// <summary>One player of a team, or one who waits to be let in.</summary>
public record struct TeamMember
{
    /// <summary>Hearts given to others.</summary>
    public int HelpCount { get; set; }
    public string? UserId { get; set; }
    public string? UserName { get; set; }
    public int Level { get; set; }
    public int Crown { get; set; }
    public string? TeamId { get; set; }
    public MemberRank Rank { get; set; }
    /// <summary>Teams that have not answered yet whether they may join.</summary>
    public List<string>? PendingTeamList { get; set; }
    public Dictionary<string, string>? MetaData { get; set; }
    public CommonDBData? Common { get; set; }
}
