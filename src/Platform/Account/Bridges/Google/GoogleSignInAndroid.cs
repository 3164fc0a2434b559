/*
 * Passes each request on to the phone's Google plugin by method name. The names must match those
 * that GoogleSignInPlugin registers.
 */
namespace KestromPlatform.Thessil;

sealed class GoogleSignInAndroid : GoogleSignIn.Interface
{
    /// <summary>
    /// Looked up anew at each use, so nothing of the plugin is kept here.
    /// </summary>
    static PhoneObject Plugin => Phone.Class(GoogleSignInPlugin.Name);

    public override string Email => Plugin.Call<string>("getEmail");
    public override string Id => Plugin.Call<string>("getId");
    public override string IdToken => Plugin.Call<string>("getIdToken");
    public override string ServerAuthCode => Plugin.Call<string>("getServerAuthCode");
    public override string DisplayName => Plugin.Call<string>("getDisplayName");
    public override void SignIn() => Plugin.Call("signIn");
    public override void SignOut() => Plugin.Call("signOut");
    public override void SetDebugMode(bool isOn) => Plugin.Call("setDebugMode", isOn);
}
