namespace Pexmora;

/// <summary>Hears the answers of the phone's own screens.</summary>
public sealed class NativeInterfaceManager() : PhoneListener("com.pexmora.pexmoraext.NativeInterfaceListener")
{
    public Action<string>? onAlertButtonClicked;
    public Action? onAlertButtonCanceled;
    /// <summary>True when nothing was shared.</summary>
    public Action<bool>? onShareClosed;
    public Action<string>? onTakePhotoSucceeded;
    public Action? onTakePhotoCanceled;
    public Action<string>? onSelectAlbumSucceeded;
    public Action? onSelectAlbumCanceled;
    public Action<int>? onPermissionGranted;

    // The names by which the phone calls them.
    void alertButtonClicked(string positiveButton) => Tell(onAlertButtonClicked, positiveButton, "alertButtongClicked positiveButton");
    void alertButtonCanceled() => onAlertButtonCanceled?.Invoke();
    void showShareClosed(bool isCanceled) => onShareClosed?.Invoke(isCanceled);
    void takePhotoSucceeded(string filepath) => Tell(onTakePhotoSucceeded, filepath, "takePhotoSucceeded filepath");
    void takePhotoCanceled() => onTakePhotoCanceled?.Invoke();
    void selectAlbumSucceeded(string filepath) => Tell(onSelectAlbumSucceeded, filepath, "selectAlbumSucceeded filepath");
    void selectAlbumCanceled() => onSelectAlbumCanceled?.Invoke();
    void OnPermissionGranted(int code) => onPermissionGranted?.Invoke(code);

    static void Tell(Action<string>? slot, string text, string what)
    {
        Platform.AssertText(text, $"NativeInterfaceManager.{what} instance is null or empty");
        slot?.Invoke(text);
    }
}
