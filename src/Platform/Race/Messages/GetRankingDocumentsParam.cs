/*
 * Carries the device id alone, so no single race is named.
 */
namespace KestromPlatform.Ostrel;

public sealed record GetRankingDocumentsParam(string deviceId);
