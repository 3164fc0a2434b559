using System.Numerics;
using HeartSystem;
using Popups;
using Record;
using ToastMessageSystem;
using Utility;

namespace Pages;

// The play button: it bears the next level's number, and counts up after a level was won.
public sealed partial class MainPage
{
    static readonly int Play = Animator.Id("Play");

    /// <summary>While it waits. It comes back a little larger than it stays.</summary>
    const float Resting = 0.92f, Awake = 1.05f;
    /// <summary>From the middle, away from the feet of the last level's sign.</summary>
    const float BadgeAside = 130;

    Animator playButton = null!;
    PushButton playButtonBg = null!;
    Node hardBadge = null!;

    /// <summary>Completes when the button has counted up, if it does.</summary>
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
        }
        if (PlayerInfo.IsAllClear) ShowAllClear();
        return counting;
    }

    void SetPlayButton(int levelNumber, Theme theme)
    {
        (playButtonBg.Text, playButtonBg.Tone) = (LevelText(levelNumber), theme.playTone);
        hardBadge.Active = theme.themeType == ThemeType.Hard;
        hardBadge.At(BadgeAside * MathF.Sign(MapRoad.XOf(levelNumber - 2)), 76);
    }

    void ShowAllClear()
    {
        (playButtonBg.Text, playButtonBg.Tone) = (LocalizationHelper.GetString("Coming soon"), Tone.Grey);
        hardBadge.Active = false;
    }

    static string LevelText(int number) => LocalizationHelper.Format("LEVEL {0}", number);

    async Task PlayNextLevelAnimation(Theme theme)
    {
        using var quiet = new ScreenMultiLock();
        (playButtonBg.Text, playButtonBg.IsInteractable) = (LevelText(NextLevelIndex), false);
        playButtonBg.Scaled(Resting);
        await Frame.Delay(2500);
        SimpleSound.Play(SoundName.play_btn);
        if (hardBadge.Active) _ = hardBadge.ScaleTo(0, 0.3f);
        // The sound rises to this moment.
        await Frame.Delay(400);
        SetPlayButton(NextLevelIndex + 1, theme);
        playButtonBg.IsInteractable = true;
        hardBadge.LocalScale = Vector3.Zero;
        if (hardBadge.Active) _ = hardBadge.ScaleTo(1, 0.3f, Ease.OutBack);
        playButton.Enabled = true;
        playButton.Play(Play);
        await playButton.WaitForCurrentClip();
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
            PageManager.Change(nameof(PlayPage), new PlayPageParam { levelIndex = levelIndex, selectedBoosters = ready.selectedBoosters });
    }
}
