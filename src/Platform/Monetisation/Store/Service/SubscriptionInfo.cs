namespace KestromPlatform.Store;

/// <summary>How long the player still has what they pay for again and again.</summary>
public sealed record SubscriptionInfo(string productId, bool hasExpired, TimeSpan remainingTime, string? introductoryPrice = null)
{
    public bool isExpired => hasExpired || remainingTime <= TimeSpan.Zero;
}
