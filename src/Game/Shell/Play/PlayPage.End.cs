using KestromModule.CheatPad;
using KestromPlatform.Lumeth.Template;
using Popups;
using Record;
using Tessaro;
using ToastMessageSystem;
using Utility;

namespace Pages;

// How a phase ends: with the next one, with a cleared level, or with another try.
public sealed partial class PlayPage
{
    static readonly int On = Animator.Id("on"), Off = Animator.Id("off");

    async Task WaitAndEndGameAsync()
    {
        var controller = Controller!;
        await Frame.Next();
        var result = await controller.WaitUntilGameEnd();
        var end = new GameEndResult(result == GameResult.Clear ? GameEndReason.WIN : GameEndReason.MOVE, controller.GetRemainMove());
        switch (result)
        {
            case GameResult.Clear or GameResult.Fail when Param.fromEdit: await EndTryOutAsync(result); break;
            case GameResult.Clear: await ClearAsync(end); break;
            case GameResult.Fail: await FailAsync(end); break;
            case GameResult.Error: ToastMessage.Show("Solver Failed!!"); break;
        }
    }

    /// <summary>It costs nothing and counts for nothing.</summary>
    async Task EndTryOutAsync(GameResult result)
    {
        using (new ScreenMultiLock()) await WaitForBoardAsync();
        ToastMessage.Show(result == GameResult.Clear ? "Cleared!" : "The row is full.");
        ChangeTo(nameof(EditPage));
    }

    async Task ClearAsync(GameEndResult end)
    {
        LogHelper.OnEndGame(end);
        ConnectionStepLogHelper.SendClearLevel(Stage(Param.levelIndex) + 1);
        var next = LevelLoader.CurrentPhaseIndex + 1;
        if (next < LevelLoader.PhasePerLevel) await StartNextPhaseAsync(next);
        else await ClearLevelAsync();
    }

    async Task StartNextPhaseAsync(int phase)
    {
        using var quiet = new ScreenMultiLock();
        await WaitForBoardAsync();
        currentViewIndex++;
        StartGame(Param.levelIndex, phase, ignoreAnimation: false);
        AfterStartGameAsync(ignoreMoveAnim: false).Forget();
    }

    async Task ClearLevelAsync()
    {
        KeepProgress();
        played.End(Param.levelIndex, Controller!, Match3GameEndReason.WIN);
        using (new ScreenMultiLock())
        {
            await WaitForBoardAsync();
            await ShowClearRibbonAsync();
        }
        // A popup that comes while another one goes would be refused, and with it what the player is owed.
        await PopupManager.UntilStill();
        var answer = ClearPopup.AskAsync(Param.levelIndex, clearRibbonAnimator.Node.Find("Confetti")!);
        clearRibbonAnimator.Node.Active = false;
        if (Scene.Current.Root.Below<MainPage>(withInactive: true) is { } map) Renderer.PaintAhead(map.Node).Forget();
        await answer;
        ChangeTo(nameof(MainPage));
    }

    /// <summary>Before anything is shown: a player who leaves now has won all the same.</summary>
    void KeepProgress()
    {
        SettingsStore.Together(() =>
        {
            PlayerInfo.HighestClearedLevelIndex++;
            ClearBonus.Owe(Param.levelIndex);
            // The point is kept before the service is asked.
            OstrelRaceManager.Instance.Submit().Forget();
            SettingsStore.Save();
        });
        var cleared = PlayerInfo.HighestClearedLevelIndex + 1;
        LeaderboardDataHelper.UploadPlayerData(cleared, cleared, metaData: null);
    }

    async Task FailAsync(GameEndResult end)
    {
        Defeat.Owe(true);
        played.End(Param.levelIndex, Controller!, Match3GameEndReason.MOVE);
        using (new ScreenMultiLock())
        {
            await Frame.Until(() => !CurrentView.IsAnimation);
            SimpleSound.StopBGM(fadeSec: 0.5f);
            CurrentView.Protest();
            await Frame.Delay(500);
        }
        await PopupManager.UntilStill();
        if (Controller!.CanReturn && await ContinuePopup.AskAsync())
        {
            ContinueGame();
            return;
        }
        await PopupManager.UntilStill();
        if (await FailPopup.AskAsync(new FailPopupParameter { gameEndResult = end, levelIndex = Param.levelIndex }) is { isPlay: true } again)
        {
            Param.selectedBoosters = again.selectedBoosters;
            ReplayGame();
        }
        else ChangeTo(nameof(MainPage));
    }

    async Task WaitForBoardAsync()
    {
        await Frame.Until(() => !CurrentView.IsAnimation);
        await Frame.Delay(500);
    }

    async Task ShowClearRibbonAsync()
    {
        SimpleSound.StopBGM();
        SimpleSound.Play(SoundName.clear_ribbon_logo);
        SimpleSound.Play(SoundName.clear_ribbon_kart);
        VibrationHelper.PlayPreset(HapticPreset.Success);
        clearRibbonAnimator.Node.Active = true;
        clearRibbonAnimator.Play(On);
        await clearRibbonAnimator.WaitForCurrentClip();
        clearRibbonAnimator.Play(Off);
        await clearRibbonAnimator.WaitForCurrentClip();
    }
}
