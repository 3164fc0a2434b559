namespace KestromPlatform.Thessil;

/// Chooses between two accounts of one player.
public interface IDuplicateLoginResolver
{
    /// Of several, the one with the lowest chooses.
    int executeOrder { get; }
    bool IsReadyToResolve { get; }

    Task<ResolveDuplicateLoginResult> Execute(string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey);

    /// The chosen account is the player's by now. Answers whether all that belongs to the change has worked.
    Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result);
}
