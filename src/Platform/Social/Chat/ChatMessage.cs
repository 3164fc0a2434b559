namespace KestromPlatform.Corvin;

/// <summary>A line of a team's chat. Copies share the list.</summary>
public record struct ChatMessage
{
    public DateTime SendTime { get; set; }
    public string? UId { get; set; }
    public string? SenderId { get; set; }
    public string? TeamId { get; set; }
    public string? Sender { get; set; }
    /// <summary>As it was typed, never to be read as markup.</summary>
    public string? Message { get; set; }
    public ChatType Type { get; set; }
    public ChatSubType SubType { get; set; }
    /// <summary>Who has answered a request for hearts.</summary>
    public List<string>? HeartSenderIdList { get; set; }
}
