namespace KestromPlatform.CommonDB;

// What the store of the players' values is asked, and what it answers.

/// <summary>Only what has changed.</summary>
public sealed record UpdateRequest(Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap, Dictionary<string, string> stringDataMap);
/// <summary>All there is.</summary>
public sealed record ReplaceRequest(Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap, Dictionary<string, string> stringDataMap);

public sealed record CreateResponse(string? result, string? reason, Common? common);
public sealed record ReadResponse(string? result, string? reason, Common? common);
public sealed record UpdateResponse(string? result, string? reason, Common? common);
public sealed record ReplaceResponse(string? result, string? reason, Common? common);

/// <summary>A player's values as the store keeps them.</summary>
public sealed record Common(
    string? userId, Dictionary<string, int>? intDataMap, Dictionary<string, float>? floatDataMap, Dictionary<string, string>? stringDataMap);
