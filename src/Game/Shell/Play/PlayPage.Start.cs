using System.Numerics;
using KestromPlatform.Promotion.Guidelines;
using Popups;
using Tessaro;
using Utility;

namespace Pages;

// How a phase begins.
public sealed partial class PlayPage
{
    /// <summary>Farther than the widest screen.</summary>
    const float Aside = 1700;
    /// <summary>Little enough that the new board is not cut off at the side.</summary>
    const float Overshoot = 0.4f;

    static int Stage(int levelIndex) => LevelLoader.GetLevelIndex(levelIndex, LevelLoader.CurrentPhaseIndex);

    void StartGame(int levelIndex, int phaseIndex, bool ignoreAnimation)
    {
        PlayBGM();
        ContinuePopup.ResetRetryCount();
        ContinueVideoGuide.OnLevelStartWithoutContinue(levelIndex);
        Controller = new Controller();
        Controller.Listeners.Add(CurrentView);
        LevelLoader.SetPhaseIndex(phaseIndex);
        if (phaseIndex == LevelLoader.PhasePerLevel - 1) Renderer.PaintAhead(clearRibbonAnimator.Node).Forget();
        Controller.StartGame(Param.edited ?? LevelLoader.GetLevel(Stage(levelIndex)), isReplay: false);
        played.Begin(Controller, phaseIndex);
        if (Param.fromEdit) levelStatusView.OnStage(levelIndex + 1);
        else levelStatusView.UpdateLevel().Forget();
        FreeBoosters();
        UpdatePlayBooster(levelIndex);
        WaitAndEndGameAsync().Forget();
        if (ignoreAnimation) ShowViewImmediately();
        LogHelper.OnStartGame(Param, Controller);
        ConnectionStepLogHelper.SendEnterLevel(Stage(Param.levelIndex) + 1);
    }

    async Task AfterStartGameAsync(bool ignoreMoveAnim)
    {
        var controller = Controller!;
        CurrentView.Node.Active = true;
        // What darkness the last popup has left lifts once, when there is something to see.
        PopupCurtainManager.Instance.IsNeeded = true;
        if (!IsPopupNext) LightUpAsync().Forget();
        try { await ShowViewAsync(ignoreMoveAnim); }
        finally { PopupCurtainManager.Instance.IsNeeded = false; }
        if (Param.fromEdit) return;
        // Another phase may have begun meanwhile, or the player may have left.
        foreach (var next in new[] { WarnAsync, TeachAsync, IntroduceBoostersAsync, ApplyReadyBoostersAsync })
            if (controller == Controller && !controller.IsOver) await next();
    }

    Task WarnAsync() => IsHard && LevelLoader.CurrentPhaseIndex == 0 ? ReadyRibbonHardPopup.AskAsync() : Task.CompletedTask;
    Task TeachAsync() => tutorialHandler.TryShowTutorial(Param.levelIndex, LevelLoader.CurrentPhaseIndex, CurrentView, forceShow: true);

    bool IsPopupNext => !Param.fromEdit
        && (IsHard && LevelLoader.CurrentPhaseIndex == 0
            || tutorialHandler.TryGetTutorial(Param.levelIndex, LevelLoader.CurrentPhaseIndex, CurrentView, out _)
            || !TutorialPrefs.LevelIndex(Param.levelIndex).GetShown() && playBoosters.Any(booster => booster.IsUnlockLevel(Param.levelIndex)));

    async Task LightUpAsync()
    {
        await Frame.Until(() => CurrentView.HasGround);
        PopupCurtainManager.Instance.IsNeeded = false;
    }

    async Task ShowViewAsync(bool atOnce)
    {
        if (atOnce) ShowViewImmediately();
        else
        {
            using var slide = new ScreenMultiLock();
            await Frame.Delay(100);
            await ShowViewMoveAnimationAsync();
        }
        OtherView.Node.Active = false;
        using var settle = new ScreenMultiLock();
        await Frame.Delay(500);
    }

    void ShowViewImmediately()
    {
        CurrentView.Node.Anchored = Vector2.Zero;
        OtherView.Node.Anchored = new Vector2(-Aside, 0);
    }

    /// <summary>The new board comes from the right, the old one leaves to the left. Both are still on their way when it returns.</summary>
    async Task ShowViewMoveAnimationAsync()
    {
        CurrentView.Node.Anchored = new Vector2(Aside, 0);
        ground.Join(OtherView, CurrentView, Aside, ThemeHelper.GetTheme(Param.levelIndex).themeType);
        await Frame.Until(() => !PageManager.IsChanging);
        await Frame.Delay(200);
        ground.Node.Anchored = new Vector2(Aside / 2, 0);
        ground.Node.Active = true;
        SimpleSound.Play(SoundName.line);
        _ = CurrentView.Node.MoveTo(Vector2.Zero, 1).With(Ease.OutBack, Overshoot);
        _ = ground.Node.MoveTo(new Vector2(-Aside / 2, 0), 1).With(Ease.OutBack, Overshoot).OnComplete(() => ground.Node.Active = false);
        if (OtherView.Node.Anchored.X < float.Epsilon) _ = OtherView.Node.MoveTo(new Vector2(-Aside, 0), 1).With(Ease.OutBack, Overshoot);
        await Frame.Delay(500);
    }
}
