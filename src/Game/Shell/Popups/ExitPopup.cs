using Pages;
using Record;
using Utility;

namespace Popups;

/// <summary>Asks before a level is left, and answers true when the player goes; or before the game is left, and ends it.</summary>
public sealed class ExitPopup : BasePopupHandler
{
    /// <summary>With something to lose, and without.</summary>
    const float Height = 790, HeightWithoutLosses = 492;

    Label desc = null!;
    LostItemHolder lostItemHolder = null!;
    PushButton okButton = null!;

    /// <summary>Whether the player leaves the level.</summary>
    public static async Task<bool> AskAsync() => await PopupManager.ShowAsync(nameof(ExitPopup)) is true;

    public static Node Build() => Kit.Popup<ExitPopup>("", Height, popup =>
    [
        popup.desc = Kit.Text(""),
        popup.lostItemHolder = LostItemHolder.Build().At(0, -378),
        popup.okButton = Kit.Button("Exit", Tone.Sky, popup.OnClickOk, size: 48),
    ]);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        Redraw();
        if (PageManager.CurrentPage is PlayPage) SetTheme(PlayerInfo.HighestClearedLevelIndex + 1);
    }

    /// <summary>What is lost is what is named when the player goes.</summary>
    protected override void EachFrame()
    {
        if (PageManager.CurrentPage is PlayPage && lostItemHolder.Setup() > 0 != lostItemHolder.Node.Active) Redraw();
    }

    void Redraw()
    {
        if (PageManager.CurrentPage is not PlayPage) Ask("Exit Game?", "Do you really want to exit the game?", loses: false);
        else if (lostItemHolder.Setup() > 0) Ask("Exit Level?", "If you exit the level, you will lose it!", loses: true);
        else Ask("Exit Level?", "Do you really want to exit?", loses: false);
    }

    void Ask(string title, string question, bool loses)
    {
        var height = loses ? Height : HeightWithoutLosses;
        Node.Below<PopupPanel>()!.Height = height;
        TitleHolder.title.Text = LocalizationHelper.GetString(title);
        desc.At(0, loses ? -180 : -196).Text = LocalizationHelper.GetString(question);
        lostItemHolder.Node.Active = loses;
        okButton.At(0, (loses ? 140 : 130) - height);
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
