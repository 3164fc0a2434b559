using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using KestromPlatform.Thessil;

namespace Fennoway.Tests.Game;

/// <summary>The game without its screens, on the services that give it an account and races.</summary>
sealed class RaceApp : TestApp
{
    public RaceApp(RunningServices services, string? folder = null) : base(folder, services: services)
    {
        ThessilHelper.SetDuplicateLoginResolver(new TakesTheOther());
        OutsideLogin.Ask = _ => Task.FromResult<string?>("anna");
        Meanwhile(() => ThessilHelper.IsInitFinished);
    }

    sealed class TakesTheOther : IDuplicateLoginResolver
    {
        public int executeOrder => -1;
        public bool IsReadyToResolve => true;

        public Task<ResolveDuplicateLoginResult> Execute(string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey) =>
            Task.FromResult(ResolveDuplicateLoginResult.SelectServer);

        public Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result) => Task.FromResult(true);
    }

    /// <summary>With the account that is the same on all devices here.</summary>
    public LoginResult LogInElsewhere() => Receive(ThessilHelper.SocialLogin(LoginBridge.TYPE.GOOGLE));

    public OstrelRaceData Look() => Receive(OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true));
    public JoinResultType Join() => Receive(OstrelRaceHelper.JoinAsync());
    public int? Submit() => ScoreIn(Receive(OstrelRaceHelper.SubmitAsync()));
    public static int? ScoreIn(LeaderboardData? standings) => OstrelRaceDataHelper.GetMyItemData(standings)?.Score;
    public static LeaderBoardState StateOf(OstrelRaceData race) => OstrelRaceDataHelper.GetLeaderBoardState(race.LeaderboardData);
}
