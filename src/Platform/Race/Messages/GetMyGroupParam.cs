/*
 * Pairs a device with a ranking id, which may be null.
 */
namespace KestromPlatform.Ostrel;

public sealed record GetMyGroupParam(string deviceId, string? rankingId);
