namespace KestromPlatform.Syndril;

/// <summary>Which saved game goes on. None stands for a question that was not asked.</summary>
public enum ResolveDataConflictResult { None = 0, SelectClient = 1, SelectServer = 2, Error = 3 }
