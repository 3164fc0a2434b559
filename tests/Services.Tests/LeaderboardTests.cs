using System.Text.Json;

namespace Fennoway.Tests.Services;

public sealed class LeaderboardTests : IDisposable
{
    readonly RunningServices services = new();
    readonly OtherPlayer me;

    public LeaderboardTests() => me = services.AddPlayer();

    public void Dispose() => services.Dispose();

    static string Entry(string name, int score, string country = "KR") =>
        $$"""{"userId":"somebody else","name":"{{name}}","score1":{{score}},"score2":{{score}},"country":"{{country}}","metaData":null}""";

    JsonElement[] List(string which) => [.. me.Ask("/lumeth/players/list", """{"country":"KR"}""").GetProperty(which).EnumerateArray()];

    [Fact]
    public void The_next_list_shows_who_cleared_the_most_levels_and_among_equals_who_was_there_first()
    {
        var other = services.AddPlayer();
        me.Ask("/lumeth/players/update", Entry("Me", 121));
        services.Now += TimeSpan.FromMinutes(1);
        other.Ask("/lumeth/players/update", Entry("You", 121, "FR"));

        Assert.Equal([me.Id, other.Id], List("global").Take(2).Select(player => player.Text("userId")));
        var local = List("local");
        Assert.Equal(me.Id, local[0].Text("userId"));
        Assert.All(local, player => Assert.Equal("KR", player.Text("country")));
        Assert.InRange(local.Length, 50, 399);
        Assert.Equal(402, List("global").Length);
    }

    string[] Friends => [.. me.Ask("/lumeth/players/friends", """{"userIds":[]}""").GetProperty("friends").EnumerateArray()
        .Select(friend => friend.Text("userId"))];

    [Fact]
    public void Friends_are_all_who_play_here_and_those_of_the_same_club()
    {
        me.Ask("/lumeth/players/update", Entry("Me", 120));
        Assert.Empty(Friends);
        var other = services.AddPlayer();
        other.Ask("/lumeth/players/update", Entry("You", 121));
        Assert.Equal([other.Id, me.Id], Friends);
        var club = me.Ask("/lumeth/teams/list", """{"country":"KR"}""").GetProperty("global")[0];
        Assert.Equal("", me.Refusal("/corvin/teams/members/create", $$"""{"teamId":"{{club.Text("teamId")}}","name":"Me","score1":120}"""));
        Assert.Equal(club.GetProperty("memberCount").GetInt32() + 2, Friends.Length);
    }
}
