/*
 * Logs the player in through GoogleSignIn and remembers what the plugin tells of the account. A
 * remembered log-in answers at once, without asking Google; otherwise success needs both a good
 * sign-in and account details that could be read.
 */
namespace KestromPlatform.Thessil;

public sealed class GoogleLoginBridge : RememberedLogin<GoogleLoginBridge.LoginInfo>
{
    public sealed class LoginInfo
    {
        public string? email, id, idToken, serverAuthCode, displayName;
    }

    public GoogleLoginBridge() : base("GO_LB_INFO") => BridgeName = "GOOGLE";

    public override bool IsReady => true;
    public override bool IsCurrentPlatformSupported => GoogleSignIn.Instance.IsCurrentPlatformSupported;
    public override TYPE Type => TYPE.GOOGLE;

    protected override string? IdOf(LoginInfo known) => known.id;

    public override void Login(Action<bool> callback)
    {
        GoogleSignIn.Instance.SetDebugMode(true);
        if (Info != null) callback(true);
        else GoogleSignIn.Instance.SignIn(result => callback(result.state == GoogleSignIn.STATE.SUCCEED && Remember(GoogleSignIn.Instance)));
    }

    bool Remember(GoogleSignIn google)
    {
        try
        {
            // Info is set only once all five values are read, so a PhoneException at any of them
            // leaves it as it was and the log-in fails.
            Info = new LoginInfo
            {
                email = google.Email, id = google.Id, idToken = google.IdToken, serverAuthCode = google.ServerAuthCode, displayName = google.DisplayName,
            };
            return true;
        }
        catch (PhoneException e)
        {
            Debugger.Verbose($"GoogleSignIn::Login::{e.Message}");
            return false;
        }
    }

    public override void Logout()
    {
        // Forgets the log-in here first, then tells Google.
        base.Logout();
        GoogleSignIn.Instance.SignOut();
    }
}
