using System.Numerics;
using KestromModule.PexoConsent;
using KestromPlatform.Core;
using KestromPlatform.Corvin;
using KestromPlatform.Store;
using KestromPlatform.Thessil;
using KestromPlatform.Ump;
using Record;
using ToastMessageSystem;

namespace Popups;

/// <summary>The player's switches. At home also help and their account; in a level also the way out: it answers true when they want to
/// leave.</summary>
public sealed partial class SettingPopup : BasePopupHandler
{
    const float RowStep = 104, LineStep = 72;

    SlideToggle bgmToggle = null!, sfxToggle = null!, notifyToggle = null!, vibrationToggle = null!;
    Label userIdText = null!;
    PushButton copyButton = null!;
    Node userIdLine = null!, mainPageButtons = null!, mainPageInfo = null!, playPageButtons = null!;

    static bool IsAtHome => IHome.Current != null;
    static bool IsAskedAboutAds => ConsentKit.Shared.Status is ConsentStatus.Required or ConsentStatus.Obtained;
    static bool IsOnline => Device.Info.Reach != Reach.None;

    /// <summary>Whether the player wants to leave the level.</summary>
    public static async Task<bool> AskAsync() => await PopupManager.ShowAsync(nameof(SettingPopup)) is true;

    /// <summary>The rows close up where the device cannot vibrate.</summary>
    public static Node Build()
    {
        var end = 134 + RowStep * (VibrationHelper.IsSupported ? 4 : 3);
        var adsLine = IsAskedAboutAds ? LineStep : 0;
        var height = end + (IsAtHome ? 410 + adsLine : 166);
        return Kit.Popup<SettingPopup>("Settings", height, lift: IsAtHome ? 10 : 22, parts: popup =>
        [
            Rows(
                popup.bgmToggle = Kit.SettingRow("music", "Music", popup.BgmToggleValueChanged),
                popup.sfxToggle = Kit.SettingRow("sound", "Sound", popup.SfxToggleValueChanged),
                popup.vibrationToggle = Kit.SettingRow("vibration", "Vibration", popup.VibrationToggleValueChanged),
                popup.notifyToggle = Kit.SettingRow("bell", "Notifications", popup.NotifyToggleValueChanged)),
            popup.playPageButtons = Kit.Button("Exit level", Tone.Sky, popup.OnClickOK, 360, 96, 40, "leave").At(0, -72 - end),
            popup.mainPageButtons = Kit.Box(0, 0,
                Kit.Button("Support", Tone.Sky, popup.OnClickSupport, 278, 88, 34, "support").At(-145, -56),
                Kit.Button("Rate us", Tone.Sky, popup.OnClickRateUs, 278, 88, 34, "star").At(145, -56),
                Kit.Button("Change name", Tone.Sky, popup.OnClickChangeName, 568, 88, 34, "pencil").At(0, -158)).At(0, -end),
            popup.mainPageInfo = Kit.Box(0, 0,
                popup.BuildUserId().At(0, -257),
                BuildAdsLine().At(0, -342),
                popup.BuildDeletion().At(0, -342 - adsLine)).At(0, -end),
            SettingPopupCheatObject.Build().At(0, -height - 20),
        ]);
    }

    static Node Rows(params ReadOnlySpan<Node> rows)
    {
        var list = Kit.Box(568, 0, rows).At(0, -134);
        list.Pivot = Side.Top;
        list.Add<VerticalLayout>(layout => (layout.Spacing, layout.Align) = (RowStep - 92, Side.Top));
        return list;
    }

    Node BuildUserId()
    {
        userIdText = Kit.Bold("", 30, room: 480).At(-36, 1);
        userIdLine = Kit.Box(568, 64, userIdText, copyButton = Kit.Tool("copy", OnClickUID, size: 56));
        Press(userIdLine, OnClickUID);
        return userIdLine;
    }

    /// <summary>Who was asked what ads may know of them can change their mind.</summary>
    static Node BuildAdsLine()
    {
        var row = BuildLine("Ads and your data", "video", OnClickAds);
        row.Active = IsAskedAboutAds;
        return row;
    }

    Node BuildDeletion() => BuildLine("Delete account", "bin", OnClickDeleteAccount);

    static Node BuildLine(string words, string picture, Action onClick)
    {
        var text = Kit.Bold(words, 30, Kit.Soft, room: 420).At(18, 0);
        var row = Kit.Box(460, 64, text, Kit.Sign(picture, 0.95f, "#626EA6").Node.Add<LeadingSign>(sign => sign.Label = text));
        Press(row, onClick);
        return row;
    }

    /// <summary>Text that is pressed like a button.</summary>
    static void Press(Node row, Action onClick)
    {
        row.Add<Image>(image => image.Color = Color.Clear);
        row.Add<Button>().Clicked += onClick;
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        mainPageButtons.Active = mainPageInfo.Active = IsAtHome;
        playPageButtons.Active = !IsAtHome;
        if (!IsAtHome) SetTheme(PlayerInfo.HighestClearedLevelIndex + 1);
        vibrationToggle.Node.Active = VibrationHelper.IsSupported;
        ShowSwitches();
        if (IsAtHome) ShowUserId();
    }

    void ShowUserId()
    {
        var isKnown = ThessilHelper.IsReady;
        userIdText.Text = isKnown ? LocalizationHelper.Format("UID: {0} (tap to copy)", ThessilHelper.UserId) : "";
        copyButton.At(userIdText.Measure().X / 2 + 12, 0);
        if (userIdLine.Active != isKnown) ShowUserIdLine(isKnown);
    }

    /// <summary>What stands below it closes up.</summary>
    void ShowUserIdLine(bool isThere)
    {
        const float height = 85;
        userIdLine.Active = isThere;
        mainPageInfo.Anchored += new Vector2(0, isThere ? -height : height);
        Node.Below<PopupPanel>()!.Height += isThere ? height : -height;
    }

    /// <summary>What they show first is no change by the player.</summary>
    void ShowSwitches()
    {
        bgmToggle.SetQuietly(PlayerInfo.EnableBgm);
        sfxToggle.SetQuietly(PlayerInfo.EnableSfx);
        notifyToggle.SetQuietly(PlayerInfo.EnableNotify);
        vibrationToggle.SetQuietly(PlayerInfo.EnableVibration);
    }

    void BgmToggleValueChanged(bool isOn)
    {
        ButtonFeedback.Play();
        PlayerInfo.EnableBgm = isOn;
        if (isOn) SimpleSound.PlayCurrentBGM();
        else SimpleSound.StopBGM();
    }

    void SfxToggleValueChanged(bool isOn)
    {
        ButtonFeedback.Play();
        PlayerInfo.EnableSfx = isOn;
    }

    void NotifyToggleValueChanged(bool isOn)
    {
        ButtonFeedback.Play();
        PlayerInfo.EnableNotify = isOn;
        AlarmManager.Instance.ToggleAlarms(isOn);
    }

    void VibrationToggleValueChanged(bool isOn)
    {
        ButtonFeedback.Play();
        VibrationHelper.ToggleVibrationSetting();
    }

    public void OnClickOK()
    {
        ButtonFeedback.Play();
        PopupManager.Close(true);
    }

    public void OnClickSupport()
    {
        ButtonFeedback.Play();
        ShowHelpDesk();
    }

    public void OnClickRateUs()
    {
        ButtonFeedback.Play();
        ShowStoreRating();
    }

    static void OnClickAds()
    {
        ButtonFeedback.Play();
        PexoConsentHelper.ShowOptOutAdsSetting(null);
    }

    public static void ShowHelpDesk() => Open(Help.OnShowHelp);
    /// <summary>For who has come to write, not to read.</summary>
    public static void ShowContact() => Open(Help.OnShowContact);

    static void Open(Action? desk)
    {
        if (!IsOnline) NoConnectionPopup.AskAsync().Forget();
        else if (desk == null) ShowSoon();
        else desk();
    }

    public static void ShowStoreRating()
    {
        if (!IsOnline) NoConnectionPopup.AskAsync().Forget();
        else if (!ApplicationUtil.IsRuntimeAndroid) ShowSoon();
        else Tobrin.OpenStore(reviewPage: true);
    }

    static void ShowSoon() => ToastMessage.Show(LocalizationHelper.GetString("It will be implemented soon."));

    /// <summary>A new player is asked for their name, everyone else sees the one they have.</summary>
    public void OnClickChangeName()
    {
        ButtonFeedback.Play();
        var team = TeamDBController.Instance;
        if (!IsOnline) ToastMessage.Show(LocalizationHelper.GetString("Please check your internet connection"));
        else InputNamePopup.AskAsync(team.IsMyUserExist ? team.MyData.Name : null).Forget();
    }

    public void OnClickUID()
    {
        if (!ThessilHelper.IsReady) return;
        Clipboard.Text = ThessilHelper.UserId ?? "";
        ToastMessage.Show(LocalizationHelper.GetString("Copied"));
    }
}
