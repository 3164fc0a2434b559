using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using KestromPlatform.Thessil;

namespace Fennoway.Tests.Game.PlatformLayer;

/// A player who is logged in to the services and has no screen.
sealed class RaceApp : TestHost
{
    public RaceApp(RunningServices services, OtherPlayer player, string? folder = null) : base(folder, services)
    {
        OstrelHelper.SetThessilCallback();
        OstrelHelper.SetOstrelUser(new OstrelRaceUser());
        LogIn(player);
        ThessilHelper.IsInitFinished = true;
    }

    public static void LogIn(OtherPlayer player)
    {
        (ThessilHelper.Info, ThessilHelper.SessionKey) = (new() { userId = player.Id }, player.Session);
        ThessilHelper.CurrentState = LoginState.Connected;
    }

    public OstrelRaceData Look() => Receive(OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true));
    public JoinResultType Join() => Receive(OstrelRaceHelper.JoinAsync());
    public LeaderboardData? Submit() => Receive(OstrelRaceHelper.SubmitAsync());
    public static LeaderBoardState StateOf(OstrelRaceData race) => OstrelRaceDataHelper.GetLeaderBoardState(race.LeaderboardData);
}
