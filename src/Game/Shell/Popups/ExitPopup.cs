using Pages;
using Record;
using Utility;

namespace Popups;

/// <summary>Asks before a level is left, and answers true when the player goes; or before the game is left, and ends it.</summary>
public sealed class ExitPopup : BasePopupHandler
{
    Label desc = null!;
    LostItemHolder lostItemHolder = null!;

    /// <summary>Whether the player leaves the level.</summary>
    public static async Task<bool> AskAsync() => await PopupManager.ShowAsync(nameof(ExitPopup)) is true;

    /// <summary>Higher where there is something to lose.</summary>
    public static Node Build()
    {
        var loses = PageManager.CurrentPage is PlayPage && LostItemHolder.Count > 0;
        var height = loses ? 790 : 492;
        return Kit.Popup<ExitPopup>("Exit Game?", height, popup =>
        [
            popup.desc = Kit.Text("Do you really want to exit the game?").At(0, loses ? -180 : -196),
            popup.lostItemHolder = LostItemHolder.Build().At(0, -378),
            Kit.Button("Exit", Tone.Sky, popup.OnClickOk, size: 48).At(0, (loses ? 140 : 130) - height),
        ]);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        switch (PageManager.CurrentPage)
        {
            case PlayPage:
                var loses = lostItemHolder.Setup() > 0;
                Ask("Exit Level?", loses ? "If you exit the level, you will lose it!" : "Do you really want to exit?", loses);
                SetTheme(PlayerInfo.HighestClearedLevelIndex + 1);
                break;
            case MainPage:
                Ask("Exit Game?", "Do you really want to exit the game?", loses: false);
                break;
        }
    }

    void Ask(string title, string question, bool loses)
    {
        TitleHolder.title.Text = LocalizationHelper.GetString(title);
        desc.Text = LocalizationHelper.GetString(question);
        lostItemHolder.Node.Active = loses;
    }

    public void OnClickOk()
    {
        ButtonFeedback.Play();
        switch (PageManager.CurrentPage)
        {
            case PlayPage: PopupManager.Close(true); break;
            case MainPage:
                ConnectionStepLogHelper.SendExitGame();
                App.Quit();
                break;
        }
    }
}
