using KestromPlatform.Core;

namespace Pexmora.Native;

// Screens that the phone shows over the game.
public sealed partial class AndroidExt
{
    sealed class State
    {
        public Action<bool>? _alertCallback;
        public bool IsAlertOpen;
        public string? _positiveButton;
    }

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

    /// One at a time.
    public override void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback)
    {
        if (My.IsAlertOpen)
        {
            Log.Plain("alertCallBack is not null!! 2nd call is ignored..");
            return;
        }
        if (!ApplicationUtil.IsRuntimeAndroid) return;
        (My.IsAlertOpen, My._alertCallback, My._positiveButton) = (true, callback, positiveButton);
        Plugin.Call("setListener", new NativeInterfaceManager
        {
            onAlertButtonClicked = label => AnswerAlert(label == My._positiveButton),
            onAlertButtonCanceled = () => AnswerAlert(false),
        });
        Phone.New(AndroidPlugin.Name).Call("showAlert", title, message, positiveButton, negativeButton);
    }

    static void AnswerAlert(bool isPositive)
    {
        var callback = My._alertCallback;
        (My.IsAlertOpen, My._alertCallback) = (false, null);
        callback?.Invoke(isPositive);
    }
}
