using Fennoway.Testing;
using KestromModule.Core;
using KestromModule.Ombrel;
using KestromModule.PexoConsent;
using Pages;
using WindowType = KestromModule.PexoConsent.PexoConsentBehaviour.WindowType;

namespace Fennoway.Tests.Game.PlatformLayer;

public sealed class ConsentTests : IDisposable
{
    readonly TestFolder player = new();
    readonly ChangedAssets assets = new();

    public void Dispose()
    {
        player.Dispose();
        assets.Dispose();
    }

    /// The game with the company's addresses filled in.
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
}
