/*
 * Carries a device id and nothing else.
 */
namespace KestromPlatform.Ostrel;

public sealed record UpdateDeviceIdRequest(string deviceId);
