namespace KestromPlatform.Syndril;

/// Which saved game goes on. None stands for a question that was not asked.
public enum ResolveDataConflictResult { None = 0, SelectClient = 1, SelectServer = 2, Error = 3 }
