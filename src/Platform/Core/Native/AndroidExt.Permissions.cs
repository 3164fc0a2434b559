namespace Pexmora.Native;

// What the player lets the game do.
public sealed partial class AndroidExt
{
    /// The phone's word for yes.
    public const int Granted = 2;

    public override int HasPermission(string permission)
    {
        Debugger.Verbose("AndroidExt.HasPermission: " + permission);
        return Plugin.Call<int>("HasPermission", permission);
    }

    public override void GrantPermission(string permission, Action<int>? callback)
    {
        Debugger.Verbose("AndroidExt.GrantPermission : " + permission);
        Plugin.Call("setListener", new NativeInterfaceManager
        {
            onPermissionGranted = code =>
            {
                Debugger.Verbose($"AndroidExt.PermissionRequestCallback : permissionGranted - {code}");
                callback?.Invoke(code);
            },
        });
        Plugin.Call("grantPermission", Phone.Activity, permission);
    }
}
