using KestromModule.CheatPad;
using Popups;

namespace Pages;

// Leaving a level before its end.
public sealed partial class PlayPage
{
    void OnClickSetting()
    {
        ButtonFeedback.Play();
        ClickSettingAsync().Forget();
    }

    /// <summary>Both popups answer true when the player wants to go. They pay with a heart and their streak.</summary>
    async Task ClickSettingAsync()
    {
        if (Param.fromEdit)
        {
            ChangeTo(nameof(EditPage));
            return;
        }
        if (!await SettingPopup.AskAsync() || !await ExitPopup.AskAsync()) return;
        Defeat.Pay();
        played.End(Param.levelIndex, Controller!, Match3GameEndReason.CANCEL);
        ChangeTo(nameof(MainPage));
        LogHelper.OnEndGame(EndBy(GameEndReason.CANCEL));
    }

    public override void OnEscape()
    {
        if (ScreenLock.IsLock || ScreenMultiLock.IsLock) return;
        if (Define.IsEditorBuild && Scene.First<EditPage>(withInactive: true) != null) ChangeTo(nameof(EditPage));
        else if (canEscape) ClickSettingAsync().Forget();
    }

    /// <summary>Whoever comes back to the game finds it paused.</summary>
    protected override void WhenPaused(bool paused)
    {
        if (paused) LogHelper.OnPauseGame(EndBy(GameEndReason.FORCEQUIT));
        else if (Define.IsAndroid && !Param.fromEdit && PopupManager.CurrentPopup == null && !ScreenMultiLock.IsLock) ClickSettingAsync().Forget();
    }

    GameEndResult EndBy(GameEndReason reason) => new(reason, Controller?.GetRemainMove() ?? 0);
}
