using System.Numerics;
using Popups;
using Record;
using ToastMessageSystem;
using Utility;

namespace Pages;

/// <summary>Settings inside a page, apart from the popups: sound, music, and the way out. Nothing uses it yet.</summary>
public sealed class SettingView : Component
{
    const float CurtainAlpha = 0.6f, InSeconds = 0.3f, OutSeconds = 0.15f;

    Image curtain = null!;
    Node animRoot = null!;
    SlideToggle vibrationToggle = null!, sfxToggle = null!, bgmToggle = null!;
    Answer<SettingViewResult>? completionSource;

    /// <summary>Hidden until a page asks for it.</summary>
    public static Node Build()
    {
        var root = new Node(nameof(SettingView)) { Active = false }.Fill();
        var view = root.Add<SettingView>();
        view.curtain = Kit.Cover(root, "Curtain", Color.Black.Fade(0));
        return root.Holds(view.animRoot = Kit.Box(560, 560,
            Kit.Plate(560, 560, Tone.Cream, 46, 12, Shade.Panel),
            Kit.Tool("close", view.OnClickSetting).At(-22, -22, Side.UpperRight),
            view.bgmToggle = CrossedOut(Kit.SettingRow("music", "Music", view.BgmToggleValueChanged, 460)).At(0, 176),
            view.sfxToggle = CrossedOut(Kit.SettingRow("sound", "Sound", view.SfxToggleValueChanged, 460)).At(0, 72),
            view.vibrationToggle = Kit.SettingRow("vibration", "Vibration", VibrationToggleValueChanged, 460).At(0, -32),
            Kit.Button("Quit Game", Tone.Sky, view.OnClickQuit, 360, 96, 40).At(0, -170)));
    }

    /// <summary>Its sign has a red mark while it is off.</summary>
    static SlideToggle CrossedOut(SlideToggle row)
    {
        var mark = Kit.Mark("close", 0.7f, Kit.Red).At(70, -20, Side.Left);
        row.Node.Add<ToggleAlphaActivator>(effect => effect.canvasGroup = mark.Node.Add<Group>());
        return row.Holds(mark);
    }

    /// <summary>Goes on when the player has closed it, and tells how.</summary>
    public Task<SettingViewResult> ShowAsync()
    {
        Node.Active = true;
        ShowSound(sfxToggle, PlayerInfo.EnableSfx);
        ShowSound(bgmToggle, PlayerInfo.EnableBgm);

        Tween.Kill(this);
        (curtain.Color, animRoot.LocalScale) = (Color.Black.Fade(0), Vector3.Zero);
        Scale(CurtainAlpha, 1, InSeconds);
        completionSource = new Answer<SettingViewResult>();
        return completionSource.Task;
    }

    static void ShowSound(SlideToggle toggle, bool isOn)
    {
        toggle.SetQuietly(isOn);
        toggle.Node.Get<ToggleAlphaActivator>()!.ShowEffectWithoutAnim(isOn);
    }

    public Task HideAsync()
    {
        Tween.Kill(this);
        Scale(0, 0, OutSeconds);
        HideImmediately();
        return Task.CompletedTask;
    }

    public void HideImmediately() => Node.Active = false;

    void Scale(float darkness, float size, float seconds)
    {
        curtain.FadeTo(darkness, seconds).Named(this);
        animRoot.ScaleTo(size, seconds).Named(this);
    }

    public void OnClickSetting()
    {
        ButtonFeedback.Play();
        Leave(SettingViewResult.Exit);
    }

    public void OnClickQuit() => QuitAsync().Forget();

    async Task QuitAsync()
    {
        if (await ExitPopup.AskAsync()) Leave(SettingViewResult.QuitGame);
    }

    void Leave(SettingViewResult result)
    {
        HideAsync().Forget();
        completionSource?.Set(result);
    }

    void SfxToggleValueChanged(bool isOn)
    {
        ButtonFeedback.Play();
        PlayerInfo.EnableSfx = isOn;
    }

    void BgmToggleValueChanged(bool isOn)
    {
        ButtonFeedback.Play();
        PlayerInfo.EnableBgm = isOn;
        if (isOn) SimpleSound.PlayCurrentBGM();
        else SimpleSound.StopBGM();
    }

    static void VibrationToggleValueChanged(bool isOn) => ToastMessage.Show(LocalizationHelper.GetString("It will be implemented soon."));
}
