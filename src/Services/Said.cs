namespace Fennoway.Services;

/// <summary>All that players say over the chat's line; each event has its part of it.</summary>
sealed record Said
{
    public string TeamId { get; set; } = "";
    public string UserId { get; set; } = "";
    public string UserName { get; set; } = "";
    public string Type { get; set; } = "";
    public string SubType { get; set; } = "";
    public string Message { get; set; } = "";
    public string ChatId { get; set; } = "";
    public string RequestUserId { get; set; } = "";
    public string RequestUserName { get; set; } = "";
}
