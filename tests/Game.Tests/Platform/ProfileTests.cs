using KestromPlatform.AnalyticsAppsflyer;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;
using KestromPlatform.KelvarConfig;
using StoreType = PlatformContext.StoreType;

namespace Fennoway.Tests.Game;

public class ProfileTests
{
    [Fact]
    public void Consent_is_kept_with_the_time_of_the_first_yes()
    {
        using var app = new TestApp();
        Assert.Equal((true, true, false, false), (Platform.IsNeedTargetingAdsAgree("GB"), Platform.IsNeedTargetingAdsAgree("BR"), Platform.IsNeedTargetingAdsAgree("US"), Platform.IsNeedTargetingAdsAgree("gb")));
        Assert.False(Platform.IsShownTargetingAdsAgreed);

        Platform.IsTargetingAdsAgreed = true;
        var first = Platform.GetTargetingAdsAgreedTime();
        app.Step(60);
        Platform.IsTargetingAdsAgreed = true;
        Assert.Equal("01/05/2026 12:00:00", first);
        Assert.Equal(first, Platform.GetTargetingAdsAgreedTime());
        Platform.IsTargetingAdsAgreed = false;
        Assert.Equal(("", true), (Platform.GetTargetingAdsAgreedTime(), Platform.IsShownTargetingAdsAgreed));
    }

    [Fact]
    public void What_was_agreed_in_older_versions_counts_until_the_player_says_no()
    {
        using var app = new TestApp();
        SettingsStore.SetInt("Pexo_TermsAgree", 1);
        Assert.True(Platform.IsTOSAgreed);
        Platform.IsTOSAgreed = false;
        Assert.False(Platform.IsTOSAgreed);
    }

    [Fact]
    public void The_user_level_is_a_set_of_switches()
    {
        using var app = new PlayingApp();
        Assert.Equal("SU(False) LL(False) LR(False) EC(False) AT(False) DA(False) EI(False) IW(False) FQ(1)", Profile.ToString());
        Profile.SetUserLv(Profile.ENABLE_CHEAT | Profile.LOG_LOCAL | Profile.AD_FREQ);
        Assert.Equal((true, true, 3.75f), (Define.IsTesting, Debugger.EnableLocalLog, Profile.AdFrequency));
        Profile.SetUserLv(-1);
        Assert.Equal((1024, false, 1024), (Profile.UserLv, Debugger.EnableLocalLog, SettingsStore.GetInt("Profile.userLv")));
    }

    [Fact]
    public void Ids_and_the_first_version_stay_and_a_new_version_is_told_once()
    {
        using var folder = new TestFolder();
        string before, version;
        using (new PlayingApp(folder.Path))
        {
            Assert.False(Profile.IsVersionChanged);
            (before, version) = (Ids(), Device.Info.AppVersion);
            Assert.Matches("^[0-9a-f]{32}$", Profile.VID);
        }
        using (var app = new TestHost(folder.Path))
        {
            Device.Info = Device.Info with { AppVersion = "27.0101.00" };
            app.Host.StartGame();
            app.Await(Platform.InitAsync());
            Assert.Equal((true, version, before), (Profile.IsVersionChanged, Profile.OldVersion, Ids()));
        }

        static string Ids() => $"{Profile.VID} {Profile.UUID} {Profile.InstallVersion} {Profile.InstallTimeStr} {NativeInterface.StaticAdvertiserIdentifier()}";
    }

    [Fact]
    public void Play_time_is_counted_by_the_day()
    {
        using var app = new PlayingApp();
        // Sessions are added up for those who collect.
        AnalyticsHelper.AddSender(new AnalyticsAppsflyerSender());
        app.Step(30);
        var first = Profile.DailySessionTime;
        app.Step(20);
        Assert.Equal((30, 50), ((int)Math.Round(first), (int)Math.Round(Profile.DailySessionTime)));
        app.Host.Pause(true);
        app.Host.Pause(false);
        app.Step(5);
        Assert.Equal((5, 55), ((int)Math.Round(Profile.ElapseTime), (int)Math.Round(Profile.AccumSessionTime)));
        Profile.DailySessionCount = 3;
        app.Step(86400);
        Assert.Equal((0, 1), (Profile.DailySessionCount, Profile.DaysAfterInstall));
        Assert.Equal(60, Profile.FPS, 60f);
    }

    [Theory]
    [InlineData("Android", StoreType.GoogleStore)]
    [InlineData("AM", StoreType.AmazonStore)]
    [InlineData("windowsstandalone", StoreType.WindowsStandAlone)]
    [InlineData("corner shop", StoreType.None)]
    public void Stores_have_names(string name, StoreType type)
    {
        using var host = new TestHost();
        Assert.Equal(type, name.Length == 2 ? StoreTypeExtensions.FromAbbr(name) : StoreTypeExtensions.FromLabel(name));
        Assert.Equal(type == StoreType.None ? 1 : 0, host.Failures.Count());
    }

    sealed class Service { public string url = ""; public int timeOutSec = 15; }

    [Theory]
    [InlineData("""{ "TargetEnv": "dev", "configs": { "dev": { "syndril": { "url": "x" } } } }""", "x 15", 0)]
    [InlineData("""{ "TargetEnv": "Dev", "configs": { "staging": { "syndril": { "timeOutSec": 3 } } } }""", " 3", 0)]
    [InlineData("""{ "TargetEnv": "dev", "configs": { "dev": {} } }""", null, 0)]
    [InlineData("""{ "TargetEnv": "dev", "configs": {} }""", null, 2)]
    [InlineData("""{ "TargetEnv": "dev", "configs": { "dev": { "syndril": "x" } } }""", null, 1)]
    public void Each_service_has_its_settings_for_the_environment(string json, string? settings, int failures)
    {
        using var host = new TestHost();
        ConfigManager.Config = JsonConverter.Deserialize<Config>(json);
        var service = ConfigManager.GetConfig<Service>(ConfigKey.Syndril);
        Assert.Equal(settings, service == null ? null : $"{service.url} {service.timeOutSec}");
        Assert.Equal(failures, host.Failures.Count());
    }
}
