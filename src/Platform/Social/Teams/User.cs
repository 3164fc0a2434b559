/*
 * Carries the player's team profile as a value, which TeamDBController gets from Corvin and passes
 * to its listeners.
 */
namespace KestromPlatform.Corvin;

/// <summary>The player as their team knows them.</summary>
public record struct User
{
    public string? Name { get; set; }
    public string? UId { get; set; }
    public string? TeamId { get; set; }
    public MemberRank Rank { get; set; }
    public int Level { get; set; }
    public int Crown { get; set; }
    public int HelpCount { get; set; }
    public string? Locale { get; set; }

    /// <summary>
    /// Replaces the text a record prints by default; UId, HelpCount and Locale are left out.
    /// </summary>
    public override readonly string ToString() => $"User[Name:{Name}, rank:{Rank}, teamId:{TeamId}, score1:{Level}, score2:{Crown}";
}
