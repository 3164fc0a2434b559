namespace KestromPlatform.Thessil;

/// <summary>Chooses between two accounts of one player.</summary>
public interface IDuplicateLoginResolver
{
    /// <summary>Of several, the one with the lowest chooses.</summary>
    int executeOrder { get; }
    bool IsReadyToResolve { get; }

    Task<ResolveDuplicateLoginResult> Execute(string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey);

    /// <summary>The chosen account is the player's by now. Answers whether all that belongs to the change has worked.</summary>
    Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result);
}
