using HeartSystem;
using KestromModule.CheatPad;
using OverlayStatusSystem;
using Pexmora.Promotion;
using Record;
using Tessaro;
using Tessaro.LevelEditor;

namespace Pages;

/// <summary>Plays a level: three phases, on two boards that take turns.</summary>
public sealed partial class PlayPage : PageHandler
{
    const int BackKeyDelay = 1000;
    const float BoosterY = 71, BoosterYAboveBanner = 150;

    View[] views = [];
    PlayBoosterUI[] playBoosters = [];
    LevelStatusView levelStatusView = null!;
    PlayGround ground = null!;
    Animator clearRibbonAnimator = null!;
    TutorialHandler tutorialHandler = null!;
    Node boosterRoot = null!;
    readonly PlayedLevel played = new();
    int currentViewIndex, levelIndexCache = -1;
    bool canEscape, hasBanner;

    public Controller? Controller { get; private set; }
    public PlayPageParam Param { get; private set; } = new();

    int CurrentViewIndex => currentViewIndex % views.Length;
    int OtherViewIndex => (currentViewIndex + 1) % views.Length;
    View CurrentView => views[CurrentViewIndex];
    View OtherView => views[OtherViewIndex];

    public override void OnWillEnter(object? param)
    {
        Param = (PlayPageParam)param!;
        HeartManager.Instance.IsTryOut = Define.IsTesting && Param.fromEdit;
        canEscape = false;
        WaitCanEscape().Forget();
        DirectionalLightController.Instance?.SetPlayPageLight();
        if (Define.IsEditorBuild && Scene.First<EditLevelIndicator>() is { } edited)
            (Param.levelIndex, Param.phaseIndex) = LevelLoader.GetLevelPhaseIndex(edited.LevelIndex);
        clearRibbonAnimator.Node.Active = false;
        StartGame(Param.levelIndex, Param.phaseIndex, ignoreAnimation: false);
        boosterRoot.Anchored = boosterRoot.Anchored with { Y = MakeRoom() };
        AfterStartGameAsync(ignoreMoveAnim: true).Forget();
    }

    public override void OnWillLeave() => SimpleSound.StopBGM();

    public override void OnDidLeave()
    {
        HeartManager.Instance.IsTryOut = false;
        // The next board may grow in another garden.
        PaintGroundAhead(ThemeHelper.GetTheme(PlayerInfo.HighestClearedLevelIndex + 1));
    }

    public void PaintGroundAhead(Theme theme) => CurrentView.PaintGroundAhead(theme);

    async Task WaitCanEscape()
    {
        await Frame.Delay(BackKeyDelay);
        canEscape = true;
    }

    /// <summary>Below the row there is room for a banner or for karts that were put aside.</summary>
    bool MayHaveBanner => AdManager.Instance is { Running: true } && Controller is not { TempMemory.Count: > 0 };

    protected override void EachFrame()
    {
        if (MayHaveBanner != hasBanner) _ = boosterRoot.MoveYTo(MakeRoom(), 0.3f, Ease.OutCubic);
    }

    /// <summary>Shows the banner or sends it away, and answers where the boosters are then.</summary>
    float MakeRoom()
    {
        hasBanner = MayHaveBanner;
        if (hasBanner) AdManager.Instance!.ShowBanner();
        else AdManager.Instance?.HideBanner();
        return hasBanner ? BoosterYAboveBanner : BoosterY;
    }

    void PlayBGM() => SimpleSound.PlayBGM(IsHard ? SoundName.bgm_hard : SoundName.bgm_play);

    bool IsHard => ThemeHelper.GetTheme(Param.levelIndex).themeType == ThemeType.Hard;

    /// <summary>The same level again, with what the player has chosen for it now.</summary>
    void ReplayGame()
    {
        PlayBGM();
        StartGame(Param.levelIndex, Param.phaseIndex, ignoreAnimation: false);
        AfterStartGameAsync(ignoreMoveAnim: true).Forget();
    }

    void ContinueGame()
    {
        PlayBGM();
        Controller!.ContinueGame();
        WaitAndEndGameAsync().Forget();
        LogHelper.OnContinueGame(addedMoves: 3);
    }

    void ChangeTo(string page, object? param = null)
    {
        Controller?.Dispose();
        PageManager.Change(page, param);
    }
}
