namespace KestromPlatform.Ump;

/// Asks the player what ads may know of him.
public interface IUmpConsent
{
    /// Once.
    Task<UmpResult> Show();
    /// He may change his mind.
    Task<UmpResult> ShowAgain();
}
