namespace KestromPlatform.Corvin;

/// In the service's order.
public readonly record struct TeamList(List<Team> Teams);
