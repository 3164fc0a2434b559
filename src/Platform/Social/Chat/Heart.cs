namespace KestromPlatform.Corvin;

/// <summary>A life that a team mate has given.</summary>
public record struct Heart
{
    public string? Id { get; set; }
    public string? SenderUserId { get; set; }
    public string? SenderName { get; set; }
}
