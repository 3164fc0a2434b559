namespace KestromPlatform.Corvin;

/// <summary>A team as its service tells of it. Copies share the members and lists.</summary>
public record struct Team
{
    public string? UId { get; set; }
    public string? Name { get; set; }
    public int BadgeIndex { get; set; }
    public string? Description { get; set; }
    /// <summary>What a player must have reached to join.</summary>
    public int MinLevel { get; set; }
    /// <summary>Whoever wants to join asks first.</summary>
    public bool IsClosed { get; set; }
    public int MaxMemberCount { get; set; }
    public int CurrentMemberCount { get; set; }
    /// <summary>By user id. Those of a list of teams have none.</summary>
    public Dictionary<string, TeamMember>? Members { get; set; }
    /// <summary>Who was sent away does not come back.</summary>
    public List<string>? BlackList { get; set; }
    public Dictionary<string, string>? MetaData { get; set; }
    public string? Country { get; set; }

    public override readonly string ToString() =>
        $"Team UId:{UId}, Name:{Name}, BadgeIndex:{BadgeIndex}, Description:{Description}, MinLevel:{MinLevel}, IsClosed:{IsClosed}, "
        + $"MaxMemberCount:{MaxMemberCount}, CurrentMemberCount:{CurrentMemberCount}";
}
