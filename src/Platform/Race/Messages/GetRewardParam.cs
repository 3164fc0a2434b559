/*
 * Names only the device; ReceiveRewardRequest names a race as well.
 */
namespace KestromPlatform.Ostrel;

public sealed record GetRewardParam(string deviceId);
