using KestromModule.CheatPadTimeUtilityExtension;
using Pexmora.Promotion;
using Popups;
using Record;
using Utility;
using Utility.Optimization;

namespace Pages;

/// <summary>Home: where the player stands, what they own, and the way into the next level.</summary>
public sealed partial class MainPage : PageHandler
{
    Canvas canvas = null!;
    MainTabSwiper tabSwiper = null!;
    CoinStatusView coinStatusView = null!;
    HeartStatusView heartStatusView = null!;
    LevelMap levelMap = null!;
    BannerHandler[] bannerHandlers = [];

    public CoinStatusView CoinStatus => coinStatusView;
    public HeartStatusView HeartStatus => heartStatusView;
    public MainTabSwiper MainTabSwiper => tabSwiper;
    public Canvas Canvas => canvas;

    static int NextLevelIndex => PlayerInfo.HighestClearedLevelIndex + 1;
    static Theme NextTheme => ThemeHelper.GetTheme(NextLevelIndex);

    public override void OnWillEnter(object? param) => EnterAsync().Forget();

    async Task EnterAsync()
    {
        SimpleSound.PlayBGM(SoundName.bgm_main);
        ConnectionStepLogHelper.SendEnterMain(NextLevelIndex + 1);
        QualitySettingHelper.CheckFPSAndResetQuality();
        if (Define.IsTesting)
        {
            SetCheatLevelText();
            CheatPadManager.Instance.AddCheatPadView(new TimeUtilityCreator(), nameof(MainPage), isOn: false);
        }
        HideBannerAsync().Forget();
        DirectionalLightController.Instance?.SetMainPageLight();
        tabSwiper.Initialize(MainPageTabType.Home);
        SetActiveBanners();
        ClearBonus.GiveOwed();
        // The map forgets that a level is new as soon as it is shown.
        var levelUp = ShowNextLevel();
        await Task.WhenAll(levelUp, levelMap.OnEnter());
        await OfferPopupsAsync();
    }

    public override void OnWillLeave()
    {
        SimpleSound.StopBGM();
        if (Define.IsTesting) CheatPadManager.Instance.RemoveCheatPadView(nameof(MainPage));
        levelMap.OnLeave();
    }

    /// <summary>The play page has shown it, perhaps before it was loaded. Whoever plays again by then sees it there.</summary>
    static async Task HideBannerAsync()
    {
        if (AdManager.Instance is not { Running: true } ads) return;
        await Frame.Until(() => ads.BannerInst?.IsLoaded == true || PageManager.CurrentPage is not MainPage);
        await Frame.End();
        if (PageManager.CurrentPage is MainPage) ads.HideBanner();
    }

    void SetActiveBanners()
    {
        foreach (var banners in bannerHandlers) banners.Redraw();
    }

    void OnClickSetting()
    {
        ButtonFeedback.Play();
        SettingPopup.AskAsync().Forget();
    }

    public override void OnEscape()
    {
        if (IsCalm) ExitPopup.AskAsync().Forget();
    }
}
