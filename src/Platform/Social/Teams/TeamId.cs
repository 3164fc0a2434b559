namespace KestromPlatform.Corvin;

/// <summary>What the service calls a new team.</summary>
public readonly record struct TeamId(string? value);
