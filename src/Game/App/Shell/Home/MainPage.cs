using HeartSystem;
using KestromModule.Core;
using KestromModule.Localization;
using KestromModule.Ombrel;
using Popups;
using Record;
using ToastMessageSystem;

namespace Pages;

/// Home: where the player stands, and the way into the next level.
public sealed partial class MainPage : PageHandler
{
    PushButton playButton = null!;

    public static Node Build()
    {
        var root = new Node(nameof(MainPage)).Fill();
        var page = root.Add<MainPage>();
        return root.Holds(
            DrivingKarts.Build(),
            page.playButton = Kit.MainButton("LEVEL 1", page.OnClickPlay).At(0, 234, Side.Bottom),
            Kit.Tool("gear", page.OnClickSetting).At(-68, -72, Side.UpperRight));
    }

    public override void OnWillEnter(object? param)
    {
        SimpleSound.PlayBGM(SoundName.bgm_main);
        playButton.Text = $"LEVEL {PlayerInfo.HighestOpenedLevelIndex + 1}";
    }

    public override void OnWillLeave() => SimpleSound.StopBGM();

    public void OnClickPlay()
    {
        PlayButtonFeedback();
        if (PlayerInfo.IsAllClear) ToastMessage.Show(LocalizationHelper.GetString("Coming soon"));
        else if (!HeartManager.Instance.CanUseHeart(1)) PopupManager.Show("HeartStorePopup");
        else PlayAsync(PlayerInfo.HighestOpenedLevelIndex).Forget();
    }

    static async Task PlayAsync(int levelIndex)
    {
        if (await PopupManager.ShowAsync("ReadyPopup", levelIndex) is ReadyPopupResult ready)
            PageManager.Change("PlayPage", new PlayPageParam { levelIndex = levelIndex, selectedBoosters = ready.selectedBoosters });
    }

    void OnClickSetting()
    {
        PlayButtonFeedback();
        PopupManager.Show("SettingPopup");
    }

    static void PlayButtonFeedback()
    {
        SimpleSound.Play(SoundName.button_click);
        VibrationHelper.PlayButton();
    }
}
