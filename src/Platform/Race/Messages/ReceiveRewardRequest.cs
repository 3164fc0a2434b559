/*
 * Names one race beside the device, unlike GetRewardParam.
 */
namespace KestromPlatform.Ostrel;

public sealed record ReceiveRewardRequest(string deviceId, string? rankingId);
