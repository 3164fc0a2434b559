using KestromModule.Core;
using KestromModule.Ombrel;
using KestromModule.PexoConsent;
using KestromPlatform.Cmp;
using KestromPlatform.Ump;
using Pages;
using WindowType = KestromModule.PexoConsent.PexoConsentBehaviour.WindowType;

namespace Fennoway.Tests.Game;

public sealed class ConsentTests : IDisposable
{
    readonly TestFolder player = new();
    readonly ChangedAssets assets = new();

    public void Dispose()
    {
        player.Dispose();
        assets.Dispose();
    }

    /// <summary>The game with the company's addresses filled in.</summary>
    TestHost Start(string locale = "en-US", string privacyPage = "https://a.example/privacy")
    {
        var game = new TestHost(player.Path);
        Device.Info = Device.Info with { Locale = locale };
        assets.Use("config/pexoconsent.configuration.json", Json.Write(new PexoConsentSetting
        {
            companyDisplayName = "Acme", emailAddressForCRM = "help@a.example", advertisingPartnersURL = "https://a.example/ads",
            termsOfServiceURL = "https://a.example/terms", privacyPolicyURL = privacyPage,
            termsOfServiceKRURL = "https://a.example/kr/terms", privacyPolicyKRURL = "https://a.example/kr/privacy",
        }));
        game.Host.StartGame();
        return game;
    }

    static bool IsPlaying => PageManager.CurrentPage is PlayPage && !ScreenLock.IsLock && !ScreenMultiLock.IsLock;

    static T Window<T>(TestHost game) where T : ConsentWindow
    {
        game.Until(() => Scene.First<T>() != null);
        game.Steps(30);
        return Scene.First<T>()!;
    }

    static void TapLink(TestHost game, ConsentWindow window, string text) =>
        game.Tap(window.Node.AllBelow<Label>().Single(label => label.Text.Contains($">{text}<")).Node);

    [Fact]
    public void Without_addresses_there_is_nothing_to_ask()
    {
        using var game = new TestApp();
        var answer = PexoConsentHelper.BeginAsync();
        Assert.Equal((true, false), (answer.IsCompletedSuccessfully, ScreenLock.IsLock));
        Assert.Null(Scene.First<ConsentWindow>());
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void A_missing_address_is_told_and_the_player_is_asked_all_the_same()
    {
        using var game = Start(privacyPage: "");
        Window<ConsentWorld>(game);
        Assert.Contains(game.Failures, line => line.Contains("Fill_everything!"));
    }

    [Fact]
    public void The_first_start_waits_until_the_player_agrees_and_the_next_one_does_not_ask()
    {
        using (var game = Start())
        {
            var window = Window<ConsentWorld>(game);
            var start = window.Node.Below<PushButton>()!;
            game.Tap(start.Node);
            Assert.Equal((false, true, false), (start.IsInteractable, ScreenLock.IsLock, Platform.IsTOSAgreed));

            TapLink(game, window, "Terms of service");
            TapLink(game, window, "Privacy policy");
            Assert.Equal(["https://a.example/terms", "https://a.example/privacy"],
                Phone.Calls.Where(call => call.Method == "OpenURL").Select(call => call.Arguments[0]));

            var agree = window.Node.Below<SlideToggle>()!;
            game.Tap(agree.Node);
            Assert.True(start.IsInteractable);
            game.Tap(agree.Node);
            Assert.False(start.IsInteractable);
            game.Tap(agree.Node);
            game.Tap(start.Node);
            Assert.Equal((false, true, false), (window.IsAlive, Platform.IsTOSAgreed, Platform.IsShownTargetingAdsAgreed));
            game.Until(() => IsPlaying);
            Assert.Empty(game.Failures);
        }
        using var next = Start();
        next.Until(() => IsPlaying);
        Assert.True(Platform.IsTOSAgreed);
    }

    [Fact]
    public void In_Korea_terms_and_privacy_are_needed_and_ads_are_not()
    {
        using var game = Start("ko-KR");
        var window = Window<ConsentKR>(game);
        var start = window.Node.Below<PushButton>()!;
        var (terms, privacy, ads) = window.Node.AllBelow<SlideToggle>() switch { var all => (all[0], all[1], all[2]) };

        game.Tap(terms.Node);
        game.Tap(ads.Node);
        game.Tap(start.Node);
        Assert.Equal((false, false), (Platform.IsTOSAgreed, Platform.IsShownTargetingAdsAgreed));

        game.Tap(privacy.Node);
        game.Tap(start.Node);
        Assert.Equal((true, true, false), (Platform.IsTOSAgreed, Platform.IsTargetingAdsAgreed, ScreenLock.IsLock));
    }

    [Fact]
    public void The_choice_of_ads_is_kept_at_every_tap()
    {
        using var game = Start();
        Window<ConsentWorld>(game);
        Platform.IsTargetingAdsAgreed = true;
        PexoConsentBehaviour.Instance.ShowWindow(WindowType.TargetingAds);
        var window = Window<ConsentTargetingAds>(game);
        Assert.Contains(window.Node.AllBelow<Label>(), label => label.Text.StartsWith("Acme may"));

        game.Tap(window.Node.Below<SlideToggle>()!.Node);
        Assert.False(Platform.IsTargetingAdsAgreed);
        game.Tap(window.Node.Below<SlideToggle>()!.Node);
        Assert.True(Platform.IsTargetingAdsAgreed);
        game.Tap(window.Node.Below<PushButton>()!.Node);
        Assert.False(window.IsAlive);
    }

    [Theory]
    [InlineData("the window cannot open")]
    [InlineData("a listener to the answer fails")]
    public void The_screen_is_free_again_when(string trouble)
    {
        using var game = Start();
        if (trouble == "the window cannot open") Resources.Register(nameof(ConsentWorld), () => throw new InvalidOperationException(trouble));
        else
        {
            Platform.OnChangeConsentAgree += (_, _) => throw new InvalidOperationException(trouble);
            var window = Window<ConsentWorld>(game);
            game.Tap(window.Node.Below<SlideToggle>()!.Node);
            game.Tap(window.Node.Below<PushButton>()!.Node);
        }
        game.Until(() => game.Failures.Any(line => line.Contains(trouble)));
        Assert.False(ScreenLock.IsLock);
        Assert.Null(Scene.First<ConsentWindow>());
    }

    /// <summary>A question of the device, over everything else.</summary>
    static void Answer(TestHost game, params string[] texts)
    {
        PushButton? Button(string text) => Scene.Kept.Root.AllBelow<PushButton>().FirstOrDefault(button => button.Text == text);
        foreach (var text in texts)
        {
            if (text.StartsWith('<')) game.Tap(Scene.Kept.Root.AllBelow<Label>().First(label => label.Text == text).Node);
            else if (int.TryParse(text, out var choice)) game.Tap(Scene.Kept.Root.AllBelow<SlideToggle>()[choice].Node);
            else
            {
                game.Until(() => Button(text) != null);
                game.Steps(30);
                game.Tap(Button(text)!.Node);
            }
            game.Steps(5);
        }
    }

    TestHost StartIn(string country, DeviceKind kind = DeviceKind.Android, string system = "Android OS 15", Action<ConsentKit>? trouble = null)
    {
        var game = new TestHost(player.Path);
        Device.Info = Device.Info with { Locale = country, Kind = kind, OsVersion = system };
        trouble?.Invoke(ConsentKit.Shared);
        game.Host.StartGame();
        return game;
    }

    [Theory]
    [InlineData(true, "Yes")]
    [InlineData(false, "No")]
    [InlineData(true, "1", "SAVE")]
    [InlineData(false, "0", "2", "SAVE")]
    public void In_Europe_the_first_start_asks_what_ads_may_know(bool isAgreed, params string[] answers)
    {
        using (var game = StartIn("de-DE"))
        {
            game.Until(() => Scene.Kept.Root.AllBelow<PushButton>().Any(button => button.Text == "Yes"));
            game.Steps(30);
            Assert.False(Platform.IsShownTargetingAdsAgreed);
            if (answers.Length > 1) Answer(game, "<link=choose>Choose one by one</link>");
            Answer(game, answers);
            game.Until(() => IsPlaying);
            Assert.Equal((isAgreed, true), (Platform.IsTargetingAdsAgreed, Platform.IsShownTargetingAdsAgreed));
            Assert.Equal(!isAgreed, SettingsStore.GetInt("PEXOCONSENT_IS_GDPR_REJECTED") == 1);
            Assert.Empty(game.Failures);
        }
        using var next = StartIn("de-DE");
        next.Until(() => IsPlaying);

        // Who only looks finds what they have allowed, and changes nothing.
        var look = PexoConsentHelper.ShowOptOutAdsSettingAsync();
        next.Steps(30);
        Answer(next, "<link=choose>Choose one by one</link>");
        Assert.Equal(answers switch { ["Yes"] => [true, true, true], ["No"] => [false, false, false], _ => Enumerable.Range(0, 3).Select(i => answers.Contains($"{i}")) },
            Scene.Kept.Root.AllBelow<SlideToggle>().Select(choice => choice.IsOn));
        next.Key("Escape");
        next.Key("Escape");
        next.Await(look);
        Assert.Equal(isAgreed, Platform.IsTargetingAdsAgreed);
        next.Steps(30);

        var again = PexoConsentHelper.ShowOptOutAdsSettingAsync();
        Answer(next, isAgreed ? "No" : "Yes");
        next.Await(again);
        Assert.Equal((!isAgreed, false), (Platform.IsTargetingAdsAgreed, ScreenLock.IsLock));
    }

    [Theory]
    [InlineData("iOS 17.2", null, "Allow", true)]
    [InlineData("iOS 17.2", "1.0.0", "GO ON Do not allow", false)]
    [InlineData("iOS 14.4", null, "", false)]
    public void A_phone_that_asks_for_tracking_does_so_once_and_who_has_updated_hears_why(string system, string? installed, string answers, bool isAllowed)
    {
        if (installed != null) using (new TestHost(player.Path)) SettingsStore.SetString("InstallVersion", installed);
        for (var start = 0; start < 2; start++)
        {
            using var game = StartIn("en-US", DeviceKind.Ios, system);
            var heard = new List<bool>();
            Platform.ATTAgree += heard.Add;
            if (start == 0 && answers != "")
            {
                if (installed != null)
                {
                    game.Until(() => Scene.First<ATTPrePrompt>() != null);
                    game.Steps(30);
                    game.Tap(Scene.First<ATTPrePrompt>()!.Node.Below<PushButton>()!.Node);
                }
                Answer(game, answers.Replace("GO ON ", ""));
            }
            game.Until(() => IsPlaying);
            Assert.Equal(answers == "" ? [] : [isAllowed], heard);
            Assert.Null(Scene.First<ATTHelper>());
            Assert.Empty(game.Failures);
        }
    }

    [Theory]
    [InlineData("update", UmpStatusType.UpdateError, UmpStatusType.UpdateError)]
    [InlineData("load", UmpStatusType.LoadError, UmpStatusType.ShowError)]
    [InlineData("show", UmpStatusType.ShowError, UmpStatusType.ShowError)]
    public void A_form_that_fails_keeps_nobody_from_playing(string trouble, UmpStatusType status, UmpStatusType later)
    {
        using var game = StartIn("fr-FR", trouble: kit =>
        {
            if (trouble == "update") kit.UpdateError = trouble;
            else if (trouble == "load") kit.LoadError = trouble;
            else kit.ShowError = trouble;
        });
        game.Until(() => IsPlaying);
        Assert.Equal(new UmpResult(status, trouble), game.Await(UmpHelper.ShowConsent()));
        Assert.Equal(new UmpResult(later, trouble), game.Await(UmpHelper.ShowConsentAgain()));
        Assert.False(Platform.IsShownTargetingAdsAgreed);
    }

    [Fact]
    public void What_a_form_has_left_on_the_device_is_read_anew_each_time()
    {
        using var game = new TestApp();
        Assert.False(CMPDataAccess.IsAgreed());
        foreach (var (companies, isAgreed) in new[] { ("1", false), ("00", true), ("", false) })
        {
            SettingsStore.SetString("IABTCF_VendorConsents", companies);
            Assert.Equal(isAgreed, CMPDataAccess.IsAgreed());
        }
        SettingsStore.SetString("IABTCF_PublisherRestrictions3", "0_1");
        Assert.Equal("0_1", CMPDataAccess.GetPublisherRestrictions(3));
        var lines = CMPDataAccess.GetHumanReadableTCString().Split('\n');
        Assert.Equal((19, "IABTCF_CmpSdkID: -1", "IABTCF_PublisherCC: AA", ""), (lines.Length, lines[0], lines[4], lines[^1]));
    }
}
