using KestromPlatform.Core;

namespace Pexmora.Native;

// Screens that the phone shows over the game.
public sealed partial class AndroidExt
{
    sealed class State { public Answer<bool>? LastAlert; }

    static State My => Run.Get<State>();

    public override bool CanOpenURL(string url) => Phone.New(AndroidPlugin.Name).Call<bool>("CanOpenURL", url);
    public override void OpenURL(string url) => Phone.New(AndroidPlugin.Name).Call("OpenURL", url);
    public override void OpenReviewPage(string appid) => OpenStore(appid);
    public override void ShowWebPage(string url) => Log.Error("ShowWebPage need Etcetera Module Installed");
    public override void ChoosePhotoAlbum(Action<Picture?>? callback) => Log.Error("ChoosePhotoAlbum need Etcetera Module Installed");

    public override void OpenStore(string appid)
    {
        Platform.AssertText(appid, "AndroidExt.OpenStore appid instance is null or empty");
        if (ApplicationUtil.IsRuntimeGoogleStore) Phone.New(AndroidPlugin.Name).Call("OpenStore", appid);
        else if (ApplicationUtil.IsRuntimeAmazonStore) OpenURL("amzn://apps/android?p=" + appid);
    }

    public override void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback) =>
        ShowAlert(title, message, positiveButton, negativeButton ?? "", callback);

    public override void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback) =>
        ShowAlert(title, message, positiveButton, "", callback);

    /// <summary>One at a time: each waits until those before it are answered.</summary>
    public override void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback)
    {
        if (ApplicationUtil.IsRuntimeAndroid) ShowInTurnAsync(title, message, positiveButton, negativeButton, callback).Forget();
    }

    static async Task ShowInTurnAsync(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback)
    {
        var (before, answer) = (My.LastAlert, new Answer<bool>());
        My.LastAlert = answer;
        if (before is { IsSet: false })
        {
            await before.Task;
            // Else a double click answers this one, too, unread.
            await Frame.DelayUnscaled(500);
        }
        Plugin.Call("setListener", new NativeInterfaceManager
        {
            onAlertButtonClicked = label => answer.Set(label == positiveButton),
            onAlertButtonCanceled = () => answer.Set(false),
        });
        Phone.New(AndroidPlugin.Name).Call("showAlert", title, message, positiveButton, negativeButton);
        callback?.Invoke(await answer.Task);
    }
}
