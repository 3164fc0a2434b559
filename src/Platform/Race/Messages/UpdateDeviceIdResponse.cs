/*
 * Adds no data to Reply, so IsFailure tells the outcome.
 */
namespace KestromPlatform.Ostrel;

public sealed class UpdateDeviceIdResponse : Reply;
