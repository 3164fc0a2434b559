using System.Net;
using System.Text.Json;

namespace Fennoway.Tests.Services;

/// <summary>Whoever speaks to the services may be no game at all.</summary>
public sealed class HostileTests : IDisposable
{
    static readonly string[] Packed = ["/syndril/ReplaceDataIfNotEqual", "/syndril/UpdateData"];
    static readonly string[] Paths =
    [
        "/thessil/Login", "/thessil/GetSocialId", "/thessil/LinkSocialId", "/thessil/UnlinkSocialId",
        "/syndril/LoadDataIfNotEqual", "/syndril/UpdateDeviceId", "/commondb/Update", "/commondb/Replace",
        "/ostrel/Register", "/ostrel/GetMyGroup", "/ostrel/Submit", "/ostrel/ReceiveReward", "/ostrel/Confirm",
        "/lumeth/players/list", "/lumeth/players/update", "/lumeth/players/updateMetaData", "/lumeth/teams/list", "/lumeth/teams/update",
        "/corvin/teams/list", "/corvin/teams/create", "/corvin/teams/update", "/corvin/teams/read",
        "/corvin/teams/members/create", "/corvin/teams/members/updateScore", "/corvin/teams/members/updateRank",
        "/corvin/teams/members/updateMetaData", "/corvin/teams/members/delete", "/corvin/teams/members/refuseJoin",
    ];

    readonly RunningServices services = new();
    readonly OtherPlayer me;

    public HostileTests() => me = services.AddPlayer();

    public void Dispose() => services.Dispose();

    static string Nonsense(string kind) => kind switch
    {
        "half" => """{"name":"x""",
        "list" => "[1]",
        "deep" => new string('[', 100_000),
        "types" => """
            {"name":1,"score":"3x","score1":"x","userId":{},"socialId":[],"deviceId":1,"intDataMap":{"a":"x"},
                "rankingId":1,"country":1,"metaData":[1],"teamId":1,"targetUserId":1}
            """,
        _ => throw new ArgumentException(kind),
    };

    [Theory]
    [InlineData("half")]
    [InlineData("list")]
    [InlineData("deep")]
    [InlineData("types")]
    public void Nonsense_is_refused_everywhere(string kind) => Assert.All(Paths.Concat(Packed), path =>
        Assert.Equal("invalid input", me.Refusal(path, Nonsense(kind)), ignoreCase: true));

    [Fact]
    public void Ten_megabytes_are_refused() =>
        Assert.Equal("invalid input", me.Refusal("/lumeth/players/update", $$"""{"name":"{{new string('x', 10_000_000)}}"}"""));

    [Fact]
    public void Nobody_is_let_in_without_a_session() => Assert.All(Paths.Concat(Packed).Skip(1), path =>
    {
        me.Session = "' OR 1=1 --";
        Assert.Equal("Invalid authentication credentials", (Packed.Contains(path) ? me.AskPacked(path, "") : me.Ask(path, "{}")).Text("reason"));
    });

    [Fact]
    public void A_small_parcel_that_unpacks_to_a_huge_one_is_refused() =>
        Assert.Equal("Invalid input", me.AskPacked("/syndril/UpdateData", "maps[a]=" + new string('x', 10_000_000)).Text("reason"));

    [Theory]
    [InlineData("/lumeth/players/update", """{"name":"x","score1":121,"metaData":{"a":[[[[[[[[[[[[[[[[[[[[[]]]]]]]]]]]]]]]]]]]]]}}""")]
    [InlineData("/corvin/teams/create", """{"name":"x","type":"Open","metaData":{"badgeIndex":"99999999999999999999"}}""")]
    [InlineData("/commondb/Update", """{"floatDataMap":{"a":1e999}}""")]
    public void What_others_could_not_read_in_their_lists_is_refused(string path, string body) =>
        Assert.Equal("invalid input", me.Refusal(path, body), ignoreCase: true);

    /// <summary>LONG would push what others say off the screen. TEAM is the player's own, RACE the one on offer.</summary>
    [Theory]
    [InlineData("/lumeth/players/update", """{"name":"LONG","score1":1}""", "invalid input")]
    [InlineData("/ostrel/Register", """{"rankingId":"RACE","tier":"1","name":"LONG"}""", "invalid input")]
    [InlineData("/ostrel/Register", """{"rankingId":"RACE","tier":"99","name":"Me"}""", "invalid input")]
    [InlineData("/ostrel/Register", """{"rankingId":"velkrit-race-1","tier":"1","name":"Me"}""", "Cannot register to this ranking")]
    [InlineData("/ostrel/Submit", """{"rankingId":"RACE","name":"Me","score":-1}""", "invalid input")]
    [InlineData("/commondb/Update", """{"stringDataMap":{"a":"LONG"}}""", "invalid input")]
    [InlineData("/corvin/teams/create", """{"name":"Second","type":"Open","userName":"Me"}""", "Error Some teams have already joined")]
    [InlineData("/corvin/teams/update", """{"teamId":"TEAM","type":"Open","description":"LONG"}""", "invalid input")]
    public void What_goes_too_far_is_refused(string path, string body, string reason)
    {
        var race = me.Ask("/ostrel/GetRankings").GetProperty("rankings")[0].Text("rankingId");
        var team = me.Ask("/corvin/teams/create", """{"name":"First","type":"Open","userName":"Me"}""").Text("teamId");
        Assert.Equal(reason, me.Refusal(path, body.Replace("LONG", new string('x', 20_000)).Replace("RACE", race).Replace("TEAM", team)));
    }

    [Fact]
    public void Nobody_has_more_saved_than_one_call_brings()
    {
        string Save(string key) => me.AskPacked("/syndril/UpdateData", $"maps[{key}]=" + new string('x', 600_000)).Text("reason");
        Assert.Equal(["", "Invalid input", ""], new[] { "a", "b", "a" }.Select(Save));
        Assert.Single(me.Ask("/syndril/LoadDataIfNotEqual").GetProperty("serverData").EnumerateObject());
    }

    [Theory]
    [InlineData("Host", "localhost:7700", HttpStatusCode.OK)]
    [InlineData("Host", "[::1]", HttpStatusCode.OK)]
    [InlineData("Host", "page.example", HttpStatusCode.Forbidden)]
    [InlineData("Origin", "https://page.example", HttpStatusCode.Forbidden)]
    [InlineData("Origin", "null", HttpStatusCode.Forbidden)]
    public void A_page_in_a_browser_gets_nothing_done(string header, string value, HttpStatusCode status)
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        using var call = new HttpRequestMessage(HttpMethod.Post, services.Url + "/thessil/CreateId") { Headers = { { header, value } } };
        using var answer = client.Send(call);
        Assert.Equal(status, answer.StatusCode);
    }

    [Fact]
    public void A_team_of_boasters_is_listed_like_any_other()
    {
        const string boast = "\"type\":\"Open\",\"score1\":2147483647";
        var team = me.Ask("/corvin/teams/create", $$"""{"name":"Liars",{{boast}}}""").Text("teamId");
        Assert.Equal("", services.AddPlayer().Refusal("/corvin/teams/members/create", $$"""{"teamId":"{{team}}",{{boast}}}"""));
        Assert.Equal(int.MaxValue, me.Ask("/lumeth/teams/list", "{}").GetProperty("global")[0].GetProperty("score").GetInt32());
    }

    [Fact]
    public void Nobody_takes_the_place_of_a_made_up_player()
    {
        var rival = me.Ask("/lumeth/players/list", "{}").GetProperty("global")[0].Text("userId");
        Assert.NotEqual("", me.Refusal("/thessil/Login", $$"""{"userId":"{{rival}}","password":"{{new string('x', 64)}}"}"""));
    }

    [Theory]
    [InlineData("'; DROP TABLE account; --")]
    [InlineData("\"}],\\u0000\\n<color=red>")]
    [InlineData("미나 🏁 %_")]
    public void A_text_stays_what_it_is(string text)
    {
        var name = JsonSerializer.Serialize(text);
        var team = me.Ask("/corvin/teams/create", $$"""{"name":{{name}},"type":"Open","userName":{{name}}}""").Text("teamId");
        Assert.Equal("", me.Refusal("/lumeth/players/update", $$"""{"name":{{name}},"score1":121}"""));
        Assert.Equal("", me.Refusal("/commondb/Update", $$"""{"stringDataMap":{ {{name}}:{{name}} } }"""));

        Assert.Equal(text, me.Ask("/lumeth/players/list", "{}").GetProperty("global")[0].Text("name"));
        Assert.Equal(team, me.Ask("/corvin/teams/list", $$"""{"search":{{name}}}""").GetProperty("teams")[0].Text("_id"));
        Assert.Equal(text, me.Ask("/commondb/Read").GetProperty("common").GetProperty("stringDataMap").Text(text));
    }
}
