using System.Numerics;
using HeartSystem;
using KestromModule.Core;
using KestromModule.Localization;
using KestromModule.Ombrel;
using Popups;
using Record;
using ToastMessageSystem;

namespace Pages;

// The play button: it bears the next level's number, and counts up after a level was won.
public sealed partial class MainPage
{
    static readonly int Play = Animator.Id("Play");

    Animator playButton = null!;
    PushButton playButtonBg = null!;
    Node hardBadge = null!;

    /// Completes when the button has counted up, if it does.
    Task ShowNextLevel()
    {
        playButton.Enabled = false;
        var counting = Task.CompletedTask;
        if (levelMap.NeedClearAnimation)
        {
            // Only a show: they are in the wallet since the level was won.
            PlayRewardCoinItem(ClearBonus.Of(PlayerInfo.HighestClearedLevelIndex));
            if (!PlayerInfo.IsAllClear) counting = PlayNextLevelAnimation(NextTheme);
        }
        else
        {
            SetPlayButton(NextLevelIndex + 1, NextTheme);
            hardBadge.LocalScale = Vector3.One;
            hardBadge.Active = NextTheme.themeType == ThemeType.Hard;
        }
        if (PlayerInfo.IsAllClear) ShowAllClear();
        return counting;
    }

    void SetPlayButton(int levelNumber, Theme theme) =>
        (playButtonBg.Text, playButtonBg.Tone) = (LevelText(levelNumber), theme.playTone);

    void ShowAllClear()
    {
        (playButtonBg.Text, playButtonBg.Tone) = (LocalizationHelper.GetString("Coming soon"), Tone.Grey);
        hardBadge.Active = false;
    }

    static string LevelText(int number) => LocalizationHelper.Format("LEVEL {0}", number);

    async Task PlayNextLevelAnimation(Theme theme)
    {
        using var quiet = new ScreenMultiLock();
        playButtonBg.Text = LevelText(NextLevelIndex);
        await Frame.Delay(2500);
        playButton.Enabled = true;
        playButton.Play(Play);
        SimpleSound.Play(SoundName.play_btn);
        if (theme.themeType == ThemeType.Normal && hardBadge.Active) _ = hardBadge.ScaleTo(0, 0.3f);
        await Frame.Delay(400);
        SetPlayButton(NextLevelIndex + 1, theme);
        hardBadge.Active = theme.themeType == ThemeType.Hard;
        if (hardBadge.Active)
        {
            hardBadge.LocalScale = Vector3.Zero;
            _ = hardBadge.ScaleTo(1, 0.3f, Ease.OutBack);
        }
        await Frame.Delay(700);
        playButton.Enabled = false;
    }

    public void OnClickPlay()
    {
        ButtonFeedback.Play();
        if (PlayerInfo.IsAllClear) ToastMessage.Show(LocalizationHelper.GetString("Coming soon"));
        else if (!HeartManager.Instance.CanUseHeart(1)) HeartStorePopup.AskAsync().Forget();
        else PlayAsync(NextLevelIndex).Forget();
    }

    static async Task PlayAsync(int levelIndex)
    {
        if (await ReadyPopup.AskAsync(levelIndex) is { } ready)
            PageManager.Change("PlayPage", new PlayPageParam { levelIndex = levelIndex, selectedBoosters = ready.selectedBoosters });
    }
}
