/*
 * Turns a log-in that ends by message into one that ends by callback. SignIn starts the plugin
 * through the device's Interface and waits, frame by frame, until IsConnecting falls. One of the
 * three OnSignIn methods makes it fall through End, which leaves the outcome in Error, and
 * GetResult translates that for the callback. There is room for one attempt at a time, as Error
 * and IsConnecting are shared.
 */
namespace KestromPlatform.Thessil;

/// <summary>The phone's log-in with a Google account. The plugin there tells how it ended by a message to this component.</summary>
public sealed class GoogleSignIn : SingletonComponent<GoogleSignIn>
{
    /// <summary>
    /// Doubles as the mark of a cancelled attempt in Error, so a failure with this very text would
    /// count as cancelled.
    /// </summary>
    const string UserCancel = "User Cancel";

    public enum STATE { SUCCEED = 0, CANCEL = 1, FAILED = 2 }

    public readonly record struct Result(STATE state, string message);

    /// <summary>What does it on the device at hand.</summary>
    public abstract class Interface : Component
    {
        public abstract string Email { get; }
        public abstract string Id { get; }
        public abstract string IdToken { get; }
        public abstract string ServerAuthCode { get; }
        public abstract string DisplayName { get; }
        public abstract void SignIn();
        public abstract void SignOut();
        public abstract void SetDebugMode(bool isOn);
    }

    Interface _interface = null!;

    public bool IsConnecting { get; set; }
    public string? Error { get; set; }

    public string Email => _interface.Email;
    public string Id => _interface.Id;
    public string IdToken => _interface.IdToken;
    public string ServerAuthCode => _interface.ServerAuthCode;
    public string DisplayName => _interface.DisplayName;
    public bool IsSignIn => string.IsNullOrEmpty(Error);
    public bool IsCurrentPlatformSupported => true;

    /// <summary>
    /// The properties and methods that pass things on to the plugin need this to have run.
    /// </summary>
    protected override void Init() => _interface = Node.Add<GoogleSignInAndroid>();

    public void SignIn(Action<Result>? callback) => CoSignIn(callback).Forget();
    public void SignOut() => _interface.SignOut();
    public void SetDebugMode(bool isOn) => _interface.SetDebugMode(isOn);

    async Task CoSignIn(Action<Result>? callback)
    {
        Debugger.Verbose("GoogleSignIn::CoSignIn");
        _interface.SignIn();
        // Raised only after the plugin is called, so the plugin must answer later and not from
        // within signIn; otherwise the wait below would not end.
        IsConnecting = true;
        await Frame.Until(() => !IsConnecting);
        callback?.Invoke(GetResult());
    }

    /// <summary>
    /// Null in Error means success, the cancel text means cancelled, and any other text is the
    /// message of a failure.
    /// </summary>
    public Result GetResult()
    {
        var result = Error switch
        {
            null => new Result(STATE.SUCCEED, ""),
            UserCancel => new Result(STATE.CANCEL, UserCancel),
            _ => new Result(STATE.FAILED, Error),
        };
        Debugger.Verbose($"GoogleSignIn::GetResult::{result.state} : {result.message}");
        return result;
    }

    public void OnSignInSuccessed() => End(null);
    public void OnSignInFailed(string message) => End(message);
    public void OnSignInUserCancel() => End(UserCancel);

    /// <summary>
    /// Sets both together, so whoever sees the connecting end finds the outcome already there.
    /// </summary>
    void End(string? error) => (Error, IsConnecting) = (error, false);
}
