namespace KestromPlatform.Promotion.Guidelines;

/// <summary>Whether a video may buy a continue, or why not.</summary>
public enum ContinueVideoStatus
{
    CanShow = 0,
    NotInitialized = 1,
    BeforeUnlockLevel = 2,
    IsPurchasedUser = 3,
    ContinuedWithCoin = 4,
    ContinuedWithVideo = 5,
    PassThisTry = 6,
    LastContinuedIn5Minute = 7,
}
