namespace KestromPlatform.KelvarConfig;

/// <summary>Which of the maker's servers are talked to.</summary>
public enum Environment { Staging = 0, Production = 1, Development = 2 }
