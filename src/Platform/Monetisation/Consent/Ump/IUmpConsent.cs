namespace KestromPlatform.Ump;

/// <summary>Asks the player what ads may know of them.</summary>
public interface IUmpConsent
{
    /// <summary>Once.</summary>
    Task<UmpResult> Show();
    /// <summary>They may change their mind.</summary>
    Task<UmpResult> ShowAgain();
}
