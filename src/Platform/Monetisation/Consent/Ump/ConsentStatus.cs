namespace KestromPlatform.Ump;

public enum ConsentStatus { Unknown, Required, NotRequired, Obtained }
