namespace Pexmora;

// Screens of the device that the player is sent to. Each has a name, so that their return is no fresh start.
public static partial class NativeInterface
{
    public static bool CanOpenURL(string url)
    {
        AssertText(url, "CanOpenURL url instance is null or empty");
        return impl.CanOpenURL(url);
    }

    public static void OpenURL(string url)
    {
        AssertText(url, "OpenURL url instance is null or empty");
        Platform.SetRecoverPoint("openurl");
        impl.OpenURL(url);
    }

    public static void OpenReviewPage(string appid)
    {
        Platform.SetRecoverPoint("openReviewPage");
        AssertText(appid, "OpenReviewPage appid instance is null or emtpy");
        impl.OpenReviewPage(appid);
    }

    public static void OpenStore(string appid)
    {
        AssertText(appid, "OpenStore appid instance is null or empty");
        impl.OpenStore(appid);
    }

    public static void ShowWebPage(string url)
    {
        Platform.SetRecoverPoint("webpage");
        AssertText(url, "ShowWebPage url instance is null or empty");
        impl.ShowWebPage(url);
    }

    public static bool IsCloudAvailable() => impl.IsCloudAvailable();

    /// <summary>True for the positive button, false for the other one and when it is dismissed.</summary>
    public static void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        Platform.SetRecoverPoint("alert");
        AssertText(title, "SystemAlert title instance is null or empty");
        AssertText(positiveButton, "SystemAlert positiveButton instance is null or empty");
        AssertText(negativeButton, "SystemAlert negativeButton instance is null or empty");
        impl.SystemAlert(title, message, positiveButton, negativeButton, callback);
    }

    public static void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback)
    {
        BeginAlert(title, message);
        impl.ShowAlert(title, message, positiveButton, callback);
    }

    public static void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback)
    {
        BeginAlert(title, message);
        impl.ShowAlert(title, message, positiveButton, negativeButton, callback);
    }

    public static void ChoosePhotoAlbum(Action<Picture?>? callback)
    {
        Platform.SetRecoverPoint("photoalbum");
        impl.ChoosePhotoAlbum(callback);
    }

    public static bool HasCamera() => impl.HasCamera();

    public static void ShowShare(string title, string message)
    {
        BeginShare(title, message);
        impl.ShowShare(title, message);
    }

    public static void ShowShare(string title, string message, Action<bool>? callback)
    {
        BeginShare(title, message);
        impl.ShowShare(title, message, callback);
    }

    public static void ShowShare(string title, string message, Picture? texture, Action<bool>? callback)
    {
        BeginShare(title, message);
        impl.ShowShare(title, message, texture, callback);
    }

    public static void TakePhoto(int width, int height, string fileName, Action<string>? callback)
    {
        Platform.SetRecoverPoint("takephoto");
        AssertText(fileName, "TakePhoto fileName instance is null or empty");
        impl.TakePhoto(width, height, fileName, callback);
    }

    public static void SelectAlbum(int width, int height, string fileName, Action<string>? callback)
    {
        Platform.SetRecoverPoint("selectalbum");
        AssertText(fileName, "SelectAlbum fileName instance is null or empty");
        impl.SelectAlbum(width, height, fileName, callback);
    }

    public static void GrantPermission(string permission, Action<int>? callback)
    {
        AssertText(permission, "GrantPermission permission instance is null or empty");
        impl.GrantPermission(permission, callback);
    }

    public static int HasPermission(string permission)
    {
        AssertText(permission, "HasPermission permission instance is null or empty");
        return impl.HasPermission(permission);
    }

    static void BeginAlert(string title, string message)
    {
        Platform.SetRecoverPoint("showalert");
        AssertText(title, "ShowAlert title instance is null or empty");
        AssertText(message, "ShowAlert message instance is null or empty");
    }

    static void BeginShare(string title, string message)
    {
        Platform.SetRecoverPoint("showshare");
        AssertText(title, "ShowShare title instance is null or empty");
        AssertText(message, "ShowShare message instance is null or empty");
    }

    static void AssertText(string? text, string message) => Platform.AssertText(text, "NativeInterface." + message);
}
