using System.Numerics;
using System.Text.Json;
using KestromPlatform.Corvin;
using KestromPlatform.Lumeth;
using KestromPlatform.Lumeth.Template;
using KestromPlatform.Thessil;
using Record;
using ExternalFunctionsDelegate = KestromPlatform.Lumeth.Template.ExternalFunctionsDelegate;
using Group = KestromPlatform.Lumeth.Template.Group;

namespace Fennoway.Tests.Game;

/// <summary>The ranked lists under a player's fingers.</summary>
public sealed class LeaderboardTests : IDisposable
{
    const string Players = "/lumeth/players/list", Friends = "/lumeth/players/friends", Teams = "/lumeth/teams/list";

    readonly RunningServices services = new();
    readonly TestApp game;
    readonly LeaderboardRoot root = LeaderboardRoot.Build(head: 140, foot: 136);

    public LeaderboardTests()
    {
        game = new TestApp(services: services);
        PlayerInfo.HighestClearedLevelIndex = 17;
        game.Root.Holds(root);
        root.Init();
    }

    public void Dispose()
    {
        game.Dispose();
        services.Dispose();
    }

    LeaderboardTableView Table => root.leaderboard.Table;
    IEnumerable<LeaderboardItem> Rows => Table.tableView.Node.AllBelow<LeaderboardItem>();
    string[] Names => [.. Rows.Select(row => row.Data!.Name)];
    /// <summary>The copy of the player's own row.</summary>
    string? Pinned => Table.Node.AllBelow<LeaderboardItem>().Except(Rows).SingleOrDefault() is { } row
        ? $"{row.Data!.Rank} {(row.Node.Middle().Y > 0 ? "top" : "bottom")}" : null;

    /// <summary>The service knows then how far they are, and the lists are out of date.</summary>
    void LogIn() => game.Meanwhile(() => LumethHelper.IsReady && LumethHelper.IsWillUpdatePlayersCache, 1 / 60d);

    void ArriveAt(LeaderboardState state)
    {
        game.Meanwhile(() => root.leaderboard.State == state, 1 / 60d);
        game.Steps(60);
    }

    IEnumerable<Group> Offered => root.Node.AllBelow<GroupButton>().Select(button => button.GroupType);
    void Choose(Group group) => game.Tap(root.Node.AllBelow<GroupButton>().Single(button => button.GroupType == group));
    void Choose(SubGroup subGroup) => game.Tap(root.Node.AllBelow<SubGroupButton>().Single(button => button.SubGroupType == subGroup));

    /// <summary>So many players, the one at hand among them at that rank.</summary>
    void TellPlayers(int count, int mine)
    {
        LogIn();
        var all = Enumerable.Range(1, count).Select(rank => new PlayerItemData
        {
            userId = rank == mine ? ThessilHelper.UserId : $"u{rank}",
            name = $"<b>{rank}</b>",
            score2 = 5000 - rank,
            metaData = rank % 2 == 0 ? null : new() { ["teamInfo"] = Json.Read<JsonElement>($$"""{"teamId":"t{{rank}}"}""") },
        });
        services.Answer(Players, Json.Write(new { result = "success", global = all, local = all.Take(3) }));
        LumethHelper.ReserveUpdateAllCaches();
        root.Refresh();
        ArriveAt(LeaderboardState.Connected);
    }

    [Theory]
    [InlineData(1, null, "1 top", "1 top")]
    [InlineData(500, "500 bottom", null, "500 top")]
    [InlineData(1000, "1000 bottom", "1000 bottom", null)]
    [InlineData(0, "1001 bottom", "1001 bottom", "1001 bottom")]
    public void The_player_s_row_is_always_in_sight(int rank, string? first, string? middle, string? last)
    {
        TellPlayers(1000, rank);
        var seen = new[] { 0, 499f / 999, 1 }.Select(share =>
        {
            Table.tableView.Share = new Vector2(0, share);
            game.Steps(2);
            Assert.InRange(Rows.Count(), 5, 20);
            return Pinned;
        });
        Assert.Equal([first, middle, last], seen);
        Assert.Equal("<b>1000</b>", Names[^1]);
        Assert.All(Rows, row => Assert.False(row.Node.AllBelow<Label>().Single(label => label.Text == row.Data!.Name).HasTags));
    }

    [Fact]
    public void The_last_choice_is_shown_however_late_the_others_come()
    {
        services.Answer(Friends, """{"result":"success","friends":[{"userId":"mia","name":"Mia"}]}""");
        TellPlayers(20, mine: 2);
        var late = new TaskCompletionSource();
        services.Delay(Friends, late.Task);
        Choose(Group.Friends);
        Assert.Equal((LeaderboardState.Loading, 0), (root.leaderboard.State, Names.Length));
        Choose(Group.Players);
        Choose(SubGroup.Local);
        Assert.Equal((LeaderboardState.Connected, 3), (root.leaderboard.State, Names.Length));
        late.SetResult();
        game.Meanwhile(() => services.Calls.Count(call => call.Path == Friends) == 2, 1 / 60d);
        game.Steps(60);
        Assert.Equal((LeaderboardState.Connected, 3), (root.leaderboard.State, Names.Length));

        Choose(Group.Team);
        ArriveAt(LeaderboardState.Connected);
        Assert.NotEmpty(Names);
        services.Stop();
        Choose(Group.Friends);
        ArriveAt(LeaderboardState.Disconnected);
        Assert.Empty(Names);
        services.StartAgain();
        ArriveAt(LeaderboardState.Connected);
    }

    [Fact]
    public void Friends_can_be_chosen_while_there_are_any()
    {
        LogIn();
        root.Refresh();
        ArriveAt(LeaderboardState.Connected);
        Assert.Equal([Group.Players, Group.Team], Offered);

        services.AddPlayer().Ask("/lumeth/players/update", """{"name":"Mia","score1":3,"score2":3,"country":"KR"}""");
        root.Refresh();
        game.Meanwhile(() => Offered.Contains(Group.Friends), 1 / 60d);
        Choose(Group.Friends);
        ArriveAt(LeaderboardState.Connected);
        Assert.Equal(2, Names.Length);

        for (var i = 0; i < 2; i++) services.Answer(Friends, """{"result":"success","friends":[]}""");
        root.Refresh();
        game.Meanwhile(() => !Offered.Contains(Group.Friends), 1 / 60d);
        ArriveAt(LeaderboardState.Connected);
        Assert.True(Names.Length > 2);
    }

    [Fact]
    public void Who_began_without_a_connection_sees_the_lists_as_soon_as_there_is_one()
    {
        LogIn();
        services.Stop();
        game.Receive(Restart());
        root.Refresh();
        ArriveAt(LeaderboardState.Disconnected);
        services.StartAgain();
        ArriveAt(LeaderboardState.Connected);
        Assert.NotEmpty(Names);

        root.Abandon();
        services.Stop();
        game.Receive(Restart());
        services.StartAgain();
        root.Refresh();
        game.Meanwhile(() => root.leaderboard.State != LeaderboardState.Loading, 1 / 60d);
        Assert.Equal(LeaderboardState.Connected, root.leaderboard.State);

        static async Task<bool> Restart()
        {
            await ThessilHelper.InitAsync();
            return true;
        }
    }

    [Theory]
    [InlineData("Mia", null, false)]
    [InlineData("Mo", "", true)]
    [InlineData("Mia", "t1", true)]
    public void The_lists_are_out_of_date_where_the_player_is_seen_under_another_name_or_in_another_team(string name, string? team, bool isDue)
    {
        LogIn();
        ExternalFunctionsDelegate.OnChangeMyTeamData(new User { Name = "Mia" }, new Team { UId = "" });
        game.Receive(LeaderboardDataHelper.GetLeaderboardData(Group.Players, SubGroup.Global));
        ExternalFunctionsDelegate.OnChangeMyTeamData(new User { Name = name }, new Team { UId = team });
        Assert.Equal(isDue, LumethHelper.IsWillUpdatePlayersCache);
    }

    [Theory]
    [InlineData("anna", true)]
    [InlineData(null, false)]
    public void Who_has_logged_in_elsewhere_sees_new_lists(string? account, bool isDue)
    {
        LogIn();
        game.Receive(LeaderboardDataHelper.GetLeaderboardData(Group.Players, SubGroup.Global));
        OutsideLogin.Ask = _ => Task.FromResult(account);
        game.Receive(ThessilHelper.SocialLogin(LoginBridge.TYPE.GOOGLE));
        Assert.Equal(isDue, LumethHelper.IsWillUpdatePlayersCache);
    }

    [Fact]
    public void A_tap_on_another_one_s_row_offers_their_team_and_a_tap_elsewhere_takes_the_offer_away()
    {
        TellPlayers(20, mine: 3);
        var teams = Enumerable.Range(1, 90).Select(rank => new TeamItemData { teamId = rank == 50 ? "t5" : $"other {rank}", name = $"{rank}" });
        services.Answer(Teams, Json.Write(new { result = "success", global = teams }));
        var bubble = root.Node.Below<HoverBubble>(withInactive: true)!;
        var asked = new List<object?>();
        bubble.OnClickBubble += asked.Add;
        LeaderboardItem Row(int rank) => Rows.Single(row => row.Data!.Rank == rank);

        foreach (var silent in new[] { 2, 3 }) game.Tap(Row(silent));
        Assert.False(bubble.Node.Active);

        game.Tap(Row(5));
        game.Steps(15);
        Assert.Equal(("t5", 1), (bubble.Data, UIBlocker.Instances.Count));
        game.Tap(Row(7));
        game.Steps(30);
        Assert.False(bubble.Node.Active);

        game.Tap(Row(5));
        game.Steps(15);
        game.Tap(bubble.button);
        Assert.Equal(["t5"], asked);
        ArriveAt(LeaderboardState.Connected);
        // It looks like no other.
        var marked = Rows.GroupBy(row => row.Node.Get<ListRow>()!.Ground.Picture).Single(alike => alike.Count() == 1).Single();
        Assert.Equal(("t5", 50), (marked.Data!.TeamId, marked.Data.Rank));

        Choose(Group.Players);
        game.Steps(5);
        game.Tap(Row(1));
        game.Steps(60);
        Assert.True(bubble.Node.Active);
        root.Node.DestroyNow();
        Assert.Empty(UIBlocker.Instances);
    }
}
