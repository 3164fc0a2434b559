namespace KestromPlatform.Thessil;

// What the account service is asked, and what it answers.

public sealed record LoginParam(string? userId, string? password);
public sealed record GetSocialIdParam(string socialType, string? socialId);
/// <summary>`previousId` is whoever held the link; empty for a first one.</summary>
public sealed record LinkSocialIdParam(string socialType, string? socialId, string? previousId);
public sealed record UnlinkSocialIdParam(string socialType, string? socialId);

public sealed record CreateIdResponse(string? result, string? reason, string? userId, string? password, string? session);
public sealed record LoginResponse(string? result, string? reason, string? session);
public sealed record DeleteIdResponse(string? result, string? reason);
public sealed record GetSocialIdResponse(string? result, string? reason, string? userId, string? password);
public sealed record LinkSocialIdResponse(string? result, string? reason);
public sealed record UnlinkSocialIdResponse(string? result, string? reason);
