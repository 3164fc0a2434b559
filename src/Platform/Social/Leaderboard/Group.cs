namespace KestromPlatform.Lumeth.Template;

/// <summary>Whom a ranked list compares.</summary>
public enum Group { Players = 0, Team = 1, Friends = 2 }
