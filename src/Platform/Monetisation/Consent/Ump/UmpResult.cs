namespace KestromPlatform.Ump;

public sealed record UmpResult(UmpStatusType status, string message);
