using KestromPlatform.Core;

namespace Pexmora.Native;

// What the phone does beside the game, and what came of it. A newer request takes the place of one that waits.
public sealed partial class AndroidExt
{
    /// <summary>The phone's word for yes, and for one who may be asked.</summary>
    public const int Granted = 2, MayBeAsked = 1;

    const string WriteFiles = "android.permission.WRITE_EXTERNAL_STORAGE";

    public override int HasPermission(string permission)
    {
        Debugger.Verbose("AndroidExt.HasPermission: " + permission);
        return Plugin.Call<int>("HasPermission", permission);
    }

    public override void GrantPermission(string permission, Action<int>? callback)
    {
        Debugger.Verbose("AndroidExt.GrantPermission : " + permission);
        Ask(new NativeInterfaceManager { onPermissionGranted = callback }, "grantPermission", Phone.Activity, permission);
    }

    public override void ShowShare(string title, string message) => ShowShare(title, message, null);

    public override void ShowShare(string title, string message, Action<bool>? callback) =>
        Ask(new NativeInterfaceManager { onShareClosed = callback }, "showShare", title, message);

    /// <summary>Without the permission the words go alone, and the player is asked for the next time. With the picture nobody hears of the
    /// end.</summary>
    public override void ShowShare(string title, string message, Picture? texture, Action<bool>? callback)
    {
        var permission = texture == null ? 0 : HasPermission(WriteFiles);
        if (permission == Granted)
        {
            SharePicture(title, message, texture!);
            return;
        }
        if (permission == MayBeAsked) GrantPermission(WriteFiles, null);
        ShowShare(title, message, callback);
    }

    public override void TakePhoto(int width, int height, string fileName, Action<string>? callback) =>
        Ask(new NativeInterfaceManager { onTakePhotoSucceeded = callback }, "takePhoto", width, height, fileName);

    public override void SelectAlbum(int width, int height, string fileName, Action<string>? callback) =>
        Ask(new NativeInterfaceManager { onSelectAlbumSucceeded = callback }, "selectAlbum", width, height, fileName);

    static void Ask(NativeInterfaceManager listener, string method, params object[] arguments)
    {
        if (!ApplicationUtil.IsRuntimeAndroid) return;
        Plugin.Call("setListener", listener);
        Plugin.Call(method, arguments);
    }

    static void SharePicture(string title, string message, Picture texture)
    {
        var path = Path.Combine(DataFolder.Path, "shot.png");
        File.WriteAllBytes(path, texture.ToPng());
        var words = Phone.Class("android.content.Intent");
        var intent = Phone.New("android.content.Intent");
        intent.Call("setAction", words.Get<string>("ACTION_SEND"));
        intent.Call("setType", "image/*");
        intent.Call("putExtra", words.Get<string>("EXTRA_SUBJECT"), title);
        intent.Call("putExtra", words.Get<string>("EXTRA_TITLE"), title);
        intent.Call("putExtra", words.Get<string>("EXTRA_TEXT"), message);
        intent.Call("putExtra", words.Get<string>("EXTRA_STREAM"), Phone.Class("android.net.Uri").Call<PhoneObject>("fromFile", Phone.New("java.io.File", path)));
        Phone.Activity.Call("startActivity", intent);
    }
}
