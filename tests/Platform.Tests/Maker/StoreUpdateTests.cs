using KestromModule.ConfigurationSystem;
using KestromModule.StoreUpdateBase;
using KestromModule.StoreUpdateGoogleStore;
using KestromModule.StoreUpdateKestromServer;

namespace Fennoway.Tests.Platform;

public sealed class StoreUpdateTests : IDisposable
{
    const string Path = "/api/storeupdate/game";

    readonly TestHost app = new();
    readonly WebServer server = new();

    public StoreUpdateTests()
    {
        Configuration.Set("StoreUpdateUrl", server.Url);
        StoreUpdateChecker.StoreVersionGetter = new GooglePlayStoreVersionGetter();
        StoreUpdateChecker.VersionSuggestionsGetter = new KestromServerVersionSuggestionsGetter();
        StoreUpdateChecker.SystemUpdatePopupHandler = new GoogleSystemUpdatePopupHandler();
        StoreUpdates.AnswerVersionCode(() => Task.FromResult<int?>(125));
        Run("1.2.0", 120);
    }

    public void Dispose()
    {
        server.Dispose();
        app.Dispose();
    }

    [Theory]
    [InlineData("""[{"version":"1.2.5","versionCode":125,"priority":2},{"version":"1.3.0","versionCode":130,"priority":5}]""", false, "(1.2.5, 125, Flexible, )")]
    [InlineData("""[{"version":"1.2.5","versionCode":125,"priority":2},{"version":"1.3.0","versionCode":130,"priority":5}]""", true, "(1.3.0, 130, MustImmediately, )")]
    [InlineData("""[{"Version":"1.2.1","VersionCode":121},{"version":"1.2.4","versionCode":124},{"version":"1.2.3","versionCode":123}]""", false, "(1.2.4, 124, NearlyNoNeed, )")]
    [InlineData("""[{"versionCode":124,"priority":9,"message":"Now"},{"versionCode":125,"priority":5}]""", false, "(, 124, 9, Now)")]
    [InlineData("""[{"version":"1.2.0","versionCode":120,"priority":5}]""", false, null)]
    [InlineData("[]", false, null)]
    [InlineData("<html>", false, null)]
    public void The_most_urgent_version_that_the_store_has_is_chosen(string suggestions, bool isTester, string? chosen)
    {
        if (isTester) Profile.SetUserLv(Profile.ENABLE_CHEAT);
        server.Answer(Path, suggestions);
        Check();
        Assert.Equal((chosen, chosen != null), (StoreUpdateChecker.GetVersionSuggestion()?.ToString(), StoreUpdateChecker.IsNeedUpdate));
        Assert.Equal((chosen != null, false), (StoreUpdateChecker.IsNeedUpdateOnce, StoreUpdateChecker.IsNeedUpdateOnce));
    }

    [Fact]
    public void A_store_and_a_server_that_never_answer_hold_nothing_up()
    {
        var silence = new TaskCompletionSource<int?>();
        StoreUpdates.AnswerVersionCode(() => silence.Task);
        server.Answer(Path, async _ => await silence.Task);
        app.Await(StoreUpdateChecker.InitializeAsync(), seconds: 4);
        Assert.Equal((false, false), (StoreUpdateChecker.IsProgressing, StoreUpdateChecker.IsNeedUpdate));
        silence.SetResult(null);
    }

    [Fact]
    public void Whoever_waits_for_a_check_that_never_comes_goes_on_after_five_seconds()
    {
        var isNeeded = StoreUpdateChecker.IsStoreUpdated();
        app.Steps(4 * 60);
        Assert.False(isNeeded.IsCompleted);
        Assert.False(app.Await(isNeeded, seconds: 2));
    }

    [Fact]
    public void Each_check_tells_its_listeners_and_late_ones_hear_at_once()
    {
        List<string> heard = [];
        StoreUpdateChecker.AddCallback(version => heard.Add($"early {version?.version}"));
        server.Answer(Path, """[{"version":"1.2.4","versionCode":124,"priority":5}]""");
        Check();
        StoreUpdateChecker.AddCallback(version => heard.Add($"late {version?.version}"));
        Check();
        Assert.Equal(["early 1.2.4", "late 1.2.4", "early 1.2.4"], heard);
        Assert.Single(server.Calls);
    }

    [Theory]
    [InlineData(5, StoreUpdateKind.Immediate)]
    [InlineData(6, StoreUpdateKind.Flexible)]
    [InlineData(0, StoreUpdateKind.Flexible)]
    public void The_stores_own_screen_opens_as_urgent_as_it_is(int priority, StoreUpdateKind kind)
    {
        StoreUpdateChecker.ShowSystemUpdatePopup();
        Assert.Empty(StoreUpdates.Shown);
        server.Answer(Path, $$"""[{"versionCode":124,"priority":{{priority}}}]""");
        Check();
        StoreUpdateChecker.ShowSystemUpdatePopup();
        Assert.Equal([kind], StoreUpdates.Shown);
        Assert.True(StoreUpdateChecker.IsAvailableSystemUpdatePopup());
    }

    [Fact]
    public void Without_an_address_nobody_is_asked()
    {
        Configuration.Set("StoreUpdateUrl", "");
        Check();
        Assert.Equal((0, false), (server.Calls.Length, StoreUpdateChecker.IsNeedUpdate));
    }

    void Check()
    {
        var check = StoreUpdateChecker.InitializeAsync();
        app.Meanwhile(() => check.IsCompleted);
    }

    static void Run(string version, int code)
    {
        Device.Info = Device.Info with { AppVersion = version };
        Phone.StandIn("com.pexmora.pexmoraext.pexmoraext").On("GetBundleVersionCode", code);
    }
}
