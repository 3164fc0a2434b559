namespace KestromPlatform.Lumeth;

/// What the leaderboards ask the game about the player.
public interface IExternalFunctionsDelegate
{
    bool IsReadyTeamAPI { get; }
    string MyTeamId { get; }
    string MyName { get; }
    string? MyCountry { get; }
    /// The levels that they have cleared.
    int MyScore { get; }
}
