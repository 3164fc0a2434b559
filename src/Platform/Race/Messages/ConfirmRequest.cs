namespace KestromPlatform.Ostrel;

/// The player has seen how the race ended, and may join the next.
public sealed record ConfirmRequest(string deviceId, string? rankingId);
