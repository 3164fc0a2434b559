using System.Text;
using KestromPlatform.Lumeth;
using KestromPlatform.Lumeth.Template;
using KestromPlatform.Thessil;
using Group = KestromPlatform.Lumeth.Template.Group;

namespace Fennoway.Tests.Platform;

/// <summary>The leaderboards of a player who speaks to the real services.</summary>
public sealed class LeaderboardClientTests : IDisposable
{
    const string Players = "/lumeth/players/list", Teams = "/lumeth/teams/list", Friends = "/lumeth/players/friends", Upload = "/lumeth/players/update";

    sealed class Me : IExternalFunctionsDelegate
    {
        public bool IsReadyTeamAPI => false;
        public string MyTeamId => "none";
        public string MyName => "Me";
        public string MyCountry => "KR";
        public int MyScore { get; init; }
    }

    readonly TestHost app = new();
    readonly RunningServices services = new();

    public LeaderboardClientTests()
    {
        services.Serve();
        LumethHelper.SetThessilCallback();
        LumethHelper.SetExternalFunctionsDelegate(new Me());
    }

    public void Dispose()
    {
        app.Dispose();
        services.Dispose();
    }

    void LogIn()
    {
        ThessilHelper.Init();
        app.Meanwhile(() => LumethHelper.IsReady);
    }

    int Asked(string path) => services.Calls.Count(call => call.Path == path);
    IReadOnlyList<LumethItemData>? Read(Group group, SubGroup subGroup = SubGroup.Global) => app.Receive(LeaderboardDataHelper.GetLeaderboardData(group, subGroup));

    void UploadScore(int score)
    {
        var before = Asked(Upload);
        LeaderboardDataHelper.UploadPlayerData(score, score, metaData: null);
        app.Meanwhile(() => Asked(Upload) > before && LumethHelper.IsWillUpdatePlayersCache);
    }

    [Fact]
    public void A_list_serves_for_an_hour_unless_the_player_has_got_further()
    {
        LogIn();
        Assert.Equal((0, 1), (Asked(Upload), Asked(Players)));
        Assert.Null(LeaderboardDataHelper.MyLeaderboardItemData);

        UploadScore(121);
        Assert.Equal("""{"userId":"ME","name":"Me","score1":121,"score2":121,"country":"KR","metaData":null}""".Replace("ME", ThessilHelper.UserId),
            Encoding.UTF8.GetString(services.Calls.Last(call => call.Path == Upload).Body));

        foreach (var subGroup in new[] { SubGroup.Global, SubGroup.Local, SubGroup.Global })
        {
            Assert.True(Read(Group.Players, subGroup)!.Count > 1);
            Assert.Equal((1, "Me"), (LeaderboardDataHelper.MyLeaderboardItemData!.Rank, LeaderboardDataHelper.MyLeaderboardItemData.Name));
        }
        Assert.Equal(2, Asked(Players));
        app.Step(3600);
        Assert.False(LumethHelper.IsWillUpdatePlayersCache);
        app.Step(1);
        Read(Group.Players);
        Assert.Equal((3, 1), (Asked(Players), Asked(Teams)));
    }

    /// <summary>It has never heard of them, or not of the last levels: the game was killed, or had no connection.</summary>
    [Theory]
    [InlineData(0, 40, 1)]
    [InlineData(39, 40, 1)]
    [InlineData(40, 40, 0)]
    [InlineData(41, 40, 0)]
    public void A_service_that_knows_less_than_the_game_is_told_at_the_log_in(int known, int cleared, int uploads)
    {
        LogIn();
        if (known > 0) UploadScore(known);
        var before = Asked(Upload);
        LumethHelper.SetExternalFunctionsDelegate(new Me { MyScore = cleared });
        ThessilHelper.Init();
        app.Meanwhile(() => Asked(Teams) == 2 && LumethHelper.IsWillUpdatePlayersCache == uploads > 0);
        Assert.Equal(before + uploads, Asked(Upload));
        Read(Group.Players);
        Assert.Equal(Math.Max(known, cleared), ((LumethPlayerItemData)LeaderboardDataHelper.MyLeaderboardItemData!).Score1);
    }

    [Theory]
    [InlineData("""{ "result": "failure", "reason": "invalid input", "global": [], "capacity": 3 }""", 200)]
    [InlineData("""{ "result": "success", "global": 12 }""", 200)]
    [InlineData("<html>", 200)]
    [InlineData("", 200)]
    [InlineData("{}", 500)]
    public void What_was_known_stays_when_the_service_has_nothing_good_to_say(string answer, int status)
    {
        LogIn();
        var (players, capacity) = (Read(Group.Players)!, LumethHelper.TeamCapacity);
        LumethHelper.ReserveUpdateAllCaches();
        foreach (var path in new[] { Players, Teams, Friends }) services.Answer(path, answer, status);

        Assert.Same(players, Read(Group.Players));
        Assert.NotEmpty(Read(Group.Team)!);
        Assert.True(capacity > 0 && capacity == LumethHelper.TeamCapacity);
        Assert.Null(Read(Group.Friends));
        Assert.NotNull(Read(Group.Friends));
        Assert.Equal((2, 2, 2), (Asked(Players), Asked(Teams), Asked(Friends)));
        Assert.True(LumethHelper.IsWillUpdatePlayersCache);
    }

    [Fact]
    public void An_answer_that_comes_too_late_does_not_change_who_the_player_is_in_the_next_list()
    {
        LogIn();
        UploadScore(121);
        var late = new TaskCompletionSource();
        services.Delay(Friends, late.Task);
        var friends = LeaderboardDataHelper.GetLeaderboardData(Group.Friends, SubGroup.Global);
        Read(Group.Players);
        late.SetResult();
        Assert.Empty(app.Receive(friends)!);
        Assert.Equal(1, LeaderboardDataHelper.MyLeaderboardItemData?.Rank);
        Assert.Null(Read(Group.Players, SubGroup.HallOfFame));
        Assert.True(LeaderboardDataHelper.HasRank);
    }

    [Fact]
    public void Who_makes_levels_does_not_stand_among_the_players()
    {
        LogIn();
        LeaderboardDataHelper.IsInEditor = true;
        LeaderboardDataHelper.UploadPlayerData(121, 121, metaData: null);
        Read(Group.Friends);
        Assert.Equal(0, Asked(Upload));
    }

    [Fact]
    public void Without_an_account_there_are_no_lists_and_nobody_waits_for_ever()
    {
        LeaderboardDataHelper.UploadPlayerData(1, 1, metaData: null);
        var begun = Frame.Time;
        Assert.Null(app.Await(LeaderboardDataHelper.GetLeaderboardData(Group.Players, SubGroup.Global)));
        Assert.Equal(5, Frame.Time - begun, 0.1);
        Assert.Empty(services.Calls);
    }
}
