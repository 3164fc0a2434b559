namespace KestromModule.CommonLog;

/// <summary>What the player chose of an offer; a mere chance while they have chosen nothing.</summary>
public enum Classification { REWARD = 0, INTERSTITIAL = 1, IAP = 2, CHANCE = 3, USECOIN = 4 }
