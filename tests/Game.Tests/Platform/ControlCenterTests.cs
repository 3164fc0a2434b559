using KestromModule.ConfigurationSystem;
using KestromPlatform.Store;

namespace Fennoway.Tests.Game;

public sealed class ControlCenterTests : IDisposable
{
    const string Path = "/api/v1/profile";

    readonly TestApp app = new();
    readonly WebServer server = new();

    public ControlCenterTests()
    {
        app.Await(Platform.InitAsync());
        app.Steps(10);
        Configuration.Set("ControlCenterUrl", server.Url);
        Configuration.Set(Encryptor.KeySetting, "d41b7e93d41b7e93");
    }

    public void Dispose()
    {
        server.Dispose();
        app.Dispose();
    }

    [Fact]
    public void A_note_with_a_gift_comes_until_it_is_taken_and_gives_once()
    {
        Answer("""{ "idx": "m1", "title": "Thank%20you", "desc": "For%20playing", "item": "gamemoney", "amount": "100" }""", 1025);
        Refresh();
        Assert.Equal(("protocolVer=2.1&vid=" + Profile.VID, 1025), (Question, Profile.UserLv));
        app.Key("Escape");
        Refresh();
        // One that is still open doesn't come again.
        Refresh();
        Assert.Equal((0, false), (Coins, SettingsStore.Has("m1")));
        Confirm();
        Refresh();
        Assert.Equal((100, true), (Coins, SettingsStore.Has("m1")));
        Assert.Equal(Enumerable.Repeat("Thank you|For playing\ncoin x 100|OK", 2), Alerts);
        Assert.Empty(app.Failures);
    }

    [Theory]
    [InlineData("coin", "", "5", 5, "Coin x 5")]
    [InlineData("coin", "inventory", "0", 0, "Coin x 0")]
    [InlineData("coin", "", "-5", 0, "Coin x -5")]
    [InlineData("coin150", "shop", "2", 300, "150 coins x 2")]
    [InlineData("coin150_pkg", "", "2", 300, "coin150_pkg x 2")]
    [InlineData("coin150", "shop", "2000000000", int.MaxValue - 1, "150 coins x 2000000000")]
    [InlineData("coin", "", "many", 0, null)]
    [InlineData("nothing", "", "1", 0, null)]
    [InlineData("nothing", "shop", "1", 0, null)]
    public void What_a_gift_gives(string item, string source, string amount, int coins, string? text)
    {
        TobrinInstance.Instance!.inventoryItems = [.. TobrinInstance.Instance.inventoryItems, new InventoryItem { id = "coin150_pkg" }];
        Answer($$"""{ "idx": "m1", "title": "Gift", "item": "{{item}}", "source": "{{source}}", "amount": "{{amount}}" }""");
        Refresh();
        Assert.Equal(text == null ? [] : [$"Gift|{text}|OK"], Alerts);
        if (text != null) Confirm();
        Assert.Equal((coins, coins > 0), (Coins, SettingsStore.Has("m1")));
    }

    [Fact]
    public void A_note_never_writes_over_what_the_game_keeps()
    {
        SettingsStore.SetInt("level", 40);
        CloudMessages.Bring(new CloudMessage(null, null, new Dictionary<string, string> { ["idx"] = "level", ["title"] = "Hello", ["desc"] = "You" }));
        Confirm();
        Assert.Equal((40, "Hello|You|OK"), (SettingsStore.GetInt("level"), Alerts.Single()));
    }

    [Theory]
    [InlineData("no answer that could be read", 200)]
    [InlineData("", 500)]
    public void After_a_bad_answer_it_is_asked_again(string answer, int status)
    {
        server.Answer(Path, answer, status);
        Refresh();
        Answer("");
        Refresh();
        Assert.Equal((2, "2.1"), (server.Calls.Length, ControlCenter.data?.protocolVer));
    }

    [Fact]
    public void Coming_back_to_the_game_asks_and_only_one_question_is_on_its_way()
    {
        Answer("");
        app.Host.Pause(true);
        app.Host.Pause(false);
        Refresh();
        app.Meanwhile(() => ControlCenter.data != null);
        Assert.Single(server.Calls);
    }

    [Fact]
    public void Where_the_law_asks_for_a_yes_nobody_is_asked()
    {
        using var german = new TestHost();
        Device.Info = Device.Info with { Locale = "de-DE" };
        Configuration.Set("ControlCenterUrl", server.Url);
        Profile.SetUserLv(1025);
        german.Await(ControlCenter.GetControlCenterInfo());
        Assert.Equal((0, Profile.DEFAULT_USER_LV), (server.Calls.Length, Profile.UserLv));
    }

    static int Coins => Owned.GetItemCount("coin");
    static string[] Alerts => [.. Phone.Calls.Where(call => call.Method == "showAlert").Select(call => string.Join('|', call.Arguments.SkipLast(1)))];
    string Question => Encryptor.Decrypt(Uri.UnescapeDataString(server.Calls[0].Path.Split("?data=")[1]));

    void Answer(string messages, int level = Profile.DEFAULT_USER_LV) =>
        server.Answer(Path, Encryptor.Encrypt($$"""{ "protocolVer": "2.1", "userLv": {{level}}, "message": [{{messages}}] }"""));

    void Refresh()
    {
        var refresh = ControlCenter.GetControlCenterInfo();
        app.Meanwhile(() => refresh.IsCompleted);
    }

    void Confirm()
    {
        // The last one has faded.
        app.Steps(20);
        app.Tap(Scene.All<PushButton>().Single(button => button.Node.Name == "OK").Node);
        app.Steps(2);
    }
}
