namespace KestromPlatform.Lumeth.Template;

/// Whom a ranked list compares.
public enum Group { Players = 0, Team = 1, Friends = 2 }
