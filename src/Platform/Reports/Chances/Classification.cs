namespace KestromModule.CommonLog;

/// What the player chose of an offer; a mere chance while they have chosen nothing.
public enum Classification { REWARD = 0, INTERSTITIAL = 1, IAP = 2, CHANCE = 3, USECOIN = 4 }
