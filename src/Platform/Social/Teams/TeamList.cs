namespace KestromPlatform.Corvin;

/// <summary>In the service's order.</summary>
public readonly record struct TeamList(List<Team> Teams);
