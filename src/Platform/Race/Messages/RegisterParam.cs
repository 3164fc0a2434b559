/*
 * Carries the tier as text, though GetTier's number is formatted elsewhere.
 */
namespace KestromPlatform.Ostrel;

public sealed record RegisterParam(string deviceId, string? rankingId, string tier, string name);
