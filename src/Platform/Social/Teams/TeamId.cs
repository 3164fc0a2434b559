namespace KestromPlatform.Corvin;

/// What the service calls a new team.
public readonly record struct TeamId(string? value);
