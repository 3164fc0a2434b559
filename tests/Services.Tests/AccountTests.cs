using System.Text.Json;

namespace Fennoway.Tests.Services;

public sealed class AccountTests : IDisposable
{
    const string Social = """{"socialType":"GOOGLE","socialId":"1","previousId":""}""";
    readonly RunningServices services = new();
    readonly OtherPlayer me;

    public AccountTests() => me = services.AddPlayer();

    public void Dispose() => services.Dispose();

    JsonElement Login(string id, string password) => me.Ask("/thessil/Login", $$"""{"userId":"{{id}}","password":"{{password}}"}""");

    [Fact]
    public void A_session_ends_after_a_month_and_another_begins_with_the_password()
    {
        services.Now += TimeSpan.FromDays(31);
        Assert.Equal("Invalid authentication credentials", me.Refusal("/commondb/Read", ""));
        me.Session = Login(me.Id, me.Password).Text("session");
        Assert.Equal("", me.Refusal("/commondb/Read", ""));
    }

    [Fact]
    public void An_account_from_elsewhere_is_taken_in_once()
    {
        string Result(char password) => Login("8d0f4c4e-9d7c-4f7e-8a55-0f2a3a3f6f10", new string(password, 64)).Text("result");
        Assert.Equal(["success", "failure", "success"], new[] { Result('a'), Result('b'), Result('a') });
    }

    [Fact]
    public void A_deleted_account_is_gone_everywhere_and_says_so()
    {
        me.Ask("/thessil/LinkSocialId", Social);
        me.Ask("/lumeth/players/update", """{"name":"Me","score1":121}""");
        var team = me.Ask("/corvin/teams/create", """{"name":"Bolts","type":"Open","userName":"Me"}""").Text("teamId");
        Assert.Equal("", me.Refusal("/thessil/DeleteId", ""));

        Assert.Equal("Invalid authentication credentials", me.Refusal("/commondb/Read", ""));
        Assert.Equal("deleted", Login(me.Id, me.Password).Text("result"));
        var other = services.AddPlayer();
        Assert.Equal("not found", other.Ask("/thessil/GetSocialId", Social).Text("result"));
        Assert.NotEqual("Me", other.Ask("/lumeth/players/list", "{}").GetProperty("global")[0].Text("name"));
        Assert.Equal("Team Not Found", other.Refusal("/corvin/teams/read", $$"""{"teamId":"{{team}}"}"""));
    }

    [Fact]
    public void A_social_login_leads_to_its_account_and_moves_only_from_the_one_that_is_named()
    {
        me.Ask("/thessil/LinkSocialId", Social);
        var other = services.AddPlayer();
        var found = other.Ask("/thessil/GetSocialId", Social);
        Assert.Equal((me.Id, "success"), (found.Text("userId"), Login(me.Id, found.Text("password")).Text("result")));
        Assert.Equal("success", Login(me.Id, me.Password).Text("result"));

        Assert.NotEqual("", other.Refusal("/thessil/LinkSocialId", Social));
        Assert.NotEqual("", other.Refusal("/thessil/UnlinkSocialId", Social));
        Assert.Equal("", other.Refusal("/thessil/LinkSocialId", Social.Replace("\"previousId\":\"\"", $"\"previousId\":\"{me.Id}\"")));
        Assert.Equal(other.Id, me.Ask("/thessil/GetSocialId", Social).Text("userId"));
    }

    [Fact]
    public void Saved_things_come_back_on_another_device_which_then_has_the_say()
    {
        string Load(string device, string stamp) => $$"""{"deviceId":"{{device}}","lastUpdatedAt":"{{stamp}}","keyCounts":1}""";
        JsonElement Send(string path, string form) => me.AskPacked("/syndril/" + path, form);

        Assert.Equal("firstSync", me.Ask("/syndril/LoadDataIfNotEqual", Load("old", "NONE")).Text("result"));
        var first = Send("ReplaceDataIfNotEqual", "deviceId=old&lastUpdatedAt=NONE&clientData[a@3]=%7b%22n%22%3a+1%7d&clientData[A@3]=3").Text("lastUpdatedAt");
        Assert.Equal("No Need for Data Sync",
            Send("ReplaceDataIfNotEqual", $"deviceId=old&lastUpdatedAt={first}&clientData[a@3]=%7b%22n%22%3a+1%7d&clientData[A@3]=3").Text("result"));
        services.Now -= TimeSpan.FromDays(1);
        var second = Send("UpdateData", "deviceId=old&maps[b]=2").Text("lastUpdatedAt");
        Assert.True(long.Parse(second) > long.Parse(first));

        var loaded = me.Ask("/syndril/LoadDataIfNotEqual", Load("new", "NONE"));
        Assert.Equal((false, second), (loaded.GetProperty("isEqual").GetBoolean(), loaded.Text("lastUpdatedAt")));
        Assert.Equal(["""{"n": 1}""", "3", "2"], new[] { "a@3", "A@3", "b" }.Select(key => loaded.GetProperty("serverData").Text(key)));
        me.Ask("/syndril/UpdateDeviceId", """{"deviceId":"new"}""");
        Assert.Equal("Unauthorized device", Send("UpdateData", "deviceId=old&maps[b]=3").Text("reason"));
        Assert.True(me.Ask("/syndril/LoadDataIfNotEqual", Load("old", second)).GetProperty("isEqual").GetBoolean());
        Assert.Equal("success", Send("UpdateData", "deviceId=old&maps[b]=3").Text("result"));
    }

    [Fact]
    public void Shared_values_are_merged_or_replaced()
    {
        me.Ask("/commondb/Update", """{"intDataMap":{"a":1,"b":2},"floatDataMap":{"f":0.1},"stringDataMap":null}""");
        var common = me.Ask("/commondb/Update", """{"intDataMap":{"b":3}}""").GetProperty("common");
        Assert.Equal("""{"a":1,"b":3}""", common.GetProperty("intDataMap").GetRawText());
        Assert.Equal(0.1f, common.GetProperty("floatDataMap").GetProperty("f").GetSingle());
        var replaced = me.Ask("/commondb/Replace", """{"intDataMap":{"c":4}}""").GetProperty("common");
        Assert.Equal("""{"c":4}""", replaced.GetProperty("intDataMap").GetRawText());
        Assert.Equal("{}", services.AddPlayer().Ask("/commondb/Read").GetProperty("common").GetProperty("intDataMap").GetRawText());
    }
}
