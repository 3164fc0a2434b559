using System.Text;
using KestromPlatform.Corvin;
using KestromPlatform.Lumeth;
using KestromPlatform.Lumeth.Template;
using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using KestromPlatform.Thessil;
using Record;
using Group = KestromPlatform.Lumeth.Template.Group;

namespace Fennoway.Tests.Game;

/// <summary>Two games on the same services. They take turns, since a process plays one at a time.</summary>
public sealed class TwoGamesTests : IDisposable
{
    readonly RunningServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>A new player, who has named themselves.</summary>
    PlayingApp Play(string name)
    {
        var app = new PlayingApp(services: services);
        app.Meanwhile(() => ThessilHelper.IsReady);
        Team.Initialize(new Corvin());
        app.Until(() => Team.IsTeamDBValid);
        app.Receive(Team.ChangeNameAsync(name));
        Assert.True(app.Receive(Team.ManuallyConnectSocketAsync()));
        return app;
    }

    static TeamDBController Team => TeamDBController.Instance;

    static void Hear(PlayingApp app, string text) => app.Meanwhile(() => Team.Chats.Exists(message => message.Message == text));

    [Fact]
    public void Who_played_before_there_were_leaderboards_stands_in_them_from_the_next_start_on()
    {
        using var folder = new TestFolder();
        using (new TestHost(folder.Path))
        {
            SettingsStore.SetString("lastPlayed", "long ago");
            PlayerInfo.HighestClearedLevelIndex = 17;
        }
        using var later = new TestApp(folder.Path, services: services);
        later.Meanwhile(() => LumethHelper.IsReady && LumethHelper.IsWillUpdatePlayersCache, 1 / 60d);
        Assert.Contains("\"score1\":18,\"score2\":18", Encoding.UTF8.GetString(services.Calls.Last(call => call.Path == "/lumeth/players/update").Body));
    }

    [Fact]
    public void One_shows_what_was_done_in_the_other()
    {
        string team;
        using (var mias = Play("Mia"))
        {
            Assert.Equal(JoinResultType.Success, mias.Receive(OstrelRaceHelper.JoinAsync()));
            mias.Receive(OstrelRaceHelper.SubmitAsync());
            LeaderboardDataHelper.UploadPlayerData(121, 121, metaData: null);
            team = mias.Receive(Team.CreateMyTeamAsync("Bolts", "", badgeIndex: 1, minLevel: 0, isClosed: false)).data.UId!;
            mias.Receive(Team.SendNormalChatMessageAsync("Hello"));
            Hear(mias, "Hello");
            mias.Meanwhile(() => LumethHelper.IsReady && LumethHelper.IsWillUpdatePlayersCache);
        }

        using var toms = Play("Tom");
        toms.Receive(OstrelRaceHelper.JoinAsync());
        var first = toms.Receive(OstrelRaceHelper.GetLeaderboardDataAsync(forceUpdate: true))!.itemDatas[0];
        Assert.Equal(("Mia", 1), (first.Name, first.Score));
        var players = toms.Receive(LeaderboardDataHelper.GetLeaderboardData(Group.Players, SubGroup.Global))!;
        Assert.Equal("Mia", players[0].Name);
        Assert.Contains("Mia", toms.Receive(LeaderboardDataHelper.GetLeaderboardData(Group.Friends, SubGroup.Global))!.Select(friend => friend.Name));
        Assert.Equal(DBErrorCode.None, toms.Receive(Team.JoinTeamAsync(team, "list")).error);
        Hear(toms, "Hello");
        Assert.Empty(toms.Failures);
    }
}
