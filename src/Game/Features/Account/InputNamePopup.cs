using KestromPlatform.Corvin;
using KestromPlatform.Lumeth;
using KestromPlatform.Lumeth.Template;
using KestromPlatform.OstrelRace.Template;
using KestromPlatform.Thessil;
using Record;
using ToastMessageSystem;

namespace Popups;

/// <summary>The player chooses the name by which others know them. Answers the name.</summary>
public sealed class InputNamePopup : BasePopupHandler
{
    const int ShortestName = 3, LongestName = 24;

    PushButton okButton = null!;
    TextInput inputField = null!;
    Label errorMessage = null!;
    bool isForce;

    Node quitButton => TitleHolder!.closeButton!.Node.Parent!;

    /// <summary>Begins with that name.</summary>
    public static Task AskAsync(string? name) => PopupManager.ShowAsync(nameof(InputNamePopup), name);

    public static Node Build() => Kit.Popup<InputNamePopup>("Change Name", 610, popup =>
    [
        Kit.Text("Please enter your name in the bottom tab", 36, room: 568).At(0, -160),
        popup.inputField = Kit.Input(limit: LongestName).At(0, -260),
        popup.errorMessage = Kit.Bold("", 30, Kit.Wrong, room: 568).At(0, -350),
        popup.okButton = Kit.MainButton("OK", popup.OnClickOK, Tone.Green).At(0, -466),
    ]);

    protected override void WhenCreated()
    {
        inputField.Changed += OnInputFieldChanged;
        inputField.Submitted += _ => OnClickOK();
    }

    /// <summary>Given a name, it begins with it; given true, there is no way round.</summary>
    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        isForce = param is true;
        inputField.Text = param as string ?? "";
        quitButton.Active = !isForce;
        OnInputFieldChanged(inputField.Text);
        inputField.StartTyping();
        // It is needed once they have typed.
        ThessilHelper.ReconnectAsync().Forget();
    }

    /// <summary>Blanks alone would leave their row without a name.</summary>
    public static NameCheck ValidateName(string name) =>
        BadWordFilter.IsIn(name) ? NameCheck.Blocked
        : name.Length < ShortestName || string.IsNullOrWhiteSpace(name) ? NameCheck.TooShort
        : NameCheck.Acceptable;

    void OnInputFieldChanged(string name)
    {
        var check = ValidateName(name);
        okButton.Tone = check == NameCheck.Acceptable ? Tone.Green : Tone.Grey;
        errorMessage.Text = check switch
        {
            NameCheck.Blocked => LocalizationHelper.GetString("Invalid name.\nPlease type another one."),
            NameCheck.TooShort => LocalizationHelper.GetString("At least 3 characters needed!"),
            _ => "",
        };
        // Who has not begun has made no mistake.
        errorMessage.Style = errorMessage.Style with { Color = name == "" ? Kit.Soft : Kit.Wrong };
    }

    public void OnClickOK()
    {
        ButtonFeedback.Play();
        var refusal = !string.IsNullOrWhiteSpace(errorMessage.Text) ? errorMessage.Text
            : TeamDBController.Instance.IsTeamDBValid ? null
            : LocalizationHelper.GetString("Please check your internet connection");
        if (refusal != null)
        {
            ToastMessage.Show(refusal);
            inputField.StartTyping();
            return;
        }
        var name = inputField.Text;
        TeamDBController.Instance.ChangeNameAsync(name).Forget();
        // Those who race against them hear it with the score.
        OstrelRaceHelper.SubmitWithoutIncreaseScore().Forget();
        RefreshLeaderboardAsync().Forget();
        PopupManager.Close(name);
        ToastMessage.Show(LocalizationHelper.GetString("Name changed successful!"));
    }

    /// <summary>The new name has to be known first.</summary>
    static async Task RefreshLeaderboardAsync()
    {
        await Frame.Delay(500);
        LeaderboardDataHelper.UploadPlayerData(PlayerInfo.HighestOpenedLevelIndex, PlayerInfo.HighestOpenedLevelIndex, metaData: null);
        await Frame.Delay(500);
        LumethHelper.ReserveUpdateAllCaches();
        // They may be looking at the list.
        IHome.Current?.RefreshTab();
    }
}
