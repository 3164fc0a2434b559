namespace KestromPlatform.Lumeth.Template;

/// <summary>Where they are from: everywhere, or the player's country.</summary>
public enum SubGroup { Global = 0, Local = 1, HallOfFame = 2 }
