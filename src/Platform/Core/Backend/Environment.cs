namespace KestromPlatform.KelvarConfig;

/// Which of the maker's servers are talked to.
public enum Environment { Staging = 0, Production = 1, Development = 2 }
