namespace KestromModule.PexoConsent;

/// <summary>Whether the player may be followed through other apps.</summary>
public enum AuthorizationStatus { NOT_DETERMINED = 0, RESTRICTED = 1, DENIED = 2, AUTHORIZED = 3 }
