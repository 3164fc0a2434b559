namespace KestromPlatform.Lumeth.Template;

/// Where they are from: everywhere, or the player's country.
public enum SubGroup { Global = 0, Local = 1, HallOfFame = 2 }
