/*
 * Answers the plugin's calls by name and keeps the id of whoever is logged in for the run.
 * Register has to come before GoogleSignInAndroid's first call.
 */
namespace KestromPlatform.Thessil;

/// <summary>Stands in for the phone's side of a log-in with a Google account.</summary>
static class GoogleSignInPlugin
{
    public const string Name = "com.kestromplatform.GoogleSignIn.GoogleSignInPlugin";

    sealed class State { public string Id = ""; }

    public static void Register() => Phone.StandIn(Name)
        .On("getEmail", "")
        .On("getId", (_, _) => Run.Get<State>().Id)
        .On("getIdToken", "")
        .On("getServerAuthCode", "")
        .On("getDisplayName", (_, _) => Run.Get<State>().Id)
        .On("signIn", (_, _) => { SignInAsync().Forget(); return null; })
        .On("signOut", (_, _) => Run.Get<State>().Id = "")
        .On("setDebugMode");

    /// <summary>The phone answers between frames.</summary>
    static async Task SignInAsync()
    {
        // GoogleSignIn raises IsConnecting only after signIn returns, so an answer within the call
        // would be lost.
        await Frame.Next();
        // Null means that the player cancelled, an empty answer that it failed, and any other is
        // the id.
        var id = await OutsideLogin.Ask("GOOGLE");
        Run.Get<State>().Id = id ?? "";
        if (id == null) GoogleSignIn.Instance.OnSignInUserCancel();
        else if (id == "") GoogleSignIn.Instance.OnSignInFailed("No log-in");
        else GoogleSignIn.Instance.OnSignInSuccessed();
    }
}
