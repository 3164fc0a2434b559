namespace KestromPlatform.Ostrel;

/// The whole score, not what was added.
public sealed record SubmitParam(string deviceId, string? rankingId, string name, int score);
