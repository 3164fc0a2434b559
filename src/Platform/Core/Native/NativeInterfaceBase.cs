namespace Pexmora.Native;

/// <summary>What the game can ask of a device, with a harmless answer to everything.</summary>
public abstract class NativeInterfaceBase
{
    public virtual bool IsMusicPlaying() => false;
    /// <summary>The country, "DE", or the language where there is no country.</summary>
    public virtual string GetCurrentLocaleID() => "KR";
    public virtual string GetBundleVersion() => Device.Info.AppVersion;
    public virtual int GetBundleVersionCode() => 0;
    public virtual int GetAndroidAPILevel() => 0;
    public virtual string GetBundleIdentifier() => Device.Info.AppId;
    public virtual string VendorIdentifier() => "empty";
    public virtual string AdvertiserIdentifier() => "empty";
    public virtual (float width, float height) GetContentSize() => default;
    public virtual (float width, float height) GetDeviceSize() => default;

    public virtual bool CanOpenURL(string url) => true;
    public virtual void OpenURL(string url) { }
    public virtual void OpenStore(string appid) { }
    public virtual void OpenReviewPage(string appid) { }
    public virtual void ShowWebPage(string url) => Browser.Open(url);

    public virtual bool IsCloudAvailable() => false;
    public virtual bool SaveUserDataToCloud() => false;
    public virtual bool LoadUserDataFromCloud() => false;

    /// <summary>The callback is not called where there are no alerts.</summary>
    public virtual void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback) =>
        Log.Plain($"SystemAlert {title} Fail : Not Impl.");
    public virtual void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback) { }
    public virtual void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback) { }

    public virtual void ChoosePhotoAlbum(Action<Picture?>? callback)
    {
        Log.Plain("ChoosePhotoAlbum is not implemented here");
        callback?.Invoke(null);
    }

    public virtual bool HasCamera() => true;
    public virtual void ShowShare(string title, string message) { }
    public virtual void ShowShare(string title, string message, Action<bool>? callback) { }
    public virtual void ShowShare(string title, string message, Picture? texture, Action<bool>? callback) { }
    public virtual void TakePhoto(int width, int height, string fileName, Action<string>? callback) { }
    public virtual void SelectAlbum(int width, int height, string fileName, Action<string>? callback) { }

    public virtual void GrantPermission(string permission, Action<int>? callback) { }
    public virtual int HasPermission(string permission) => 0;

    public virtual float GetUsedMemoryByMegabytes() => 0;
    public virtual float GetScreenDPI() => Device.Info.Dpi;
    public virtual string GetWebViewVersion() => "Unknown";
    public virtual void SetPreferredMinViewSize(float width, float height) { }
}
