namespace KestromPlatform.Ump;

/// Asks the player what ads may know of them.
public interface IUmpConsent
{
    /// Once.
    Task<UmpResult> Show();
    /// They may change their mind.
    Task<UmpResult> ShowAgain();
}
