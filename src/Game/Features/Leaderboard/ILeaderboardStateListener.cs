namespace KestromPlatform.Lumeth.Template;

public interface ILeaderboardStateListener
{
    void OnChangeLeaderboardState(LeaderboardState state);
}
