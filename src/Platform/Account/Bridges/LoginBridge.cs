namespace KestromPlatform.Thessil;

/// The way to log in with an account from elsewhere.
public abstract class LoginBridge
{
    public enum TYPE { NONE = 0, FACEBOOK = 1, APPLE = 2, GOOGLE = 3 }

    public abstract string BridgeName { get; set; }
    /// Whether the provider can be spoken to.
    public abstract bool IsReady { get; }
    public abstract bool IsCurrentPlatformSupported { get; }
    public abstract TYPE Type { get; }
    /// Who the player is at the provider; none while they aren't logged in there.
    public abstract string? UniqueId { get; }

    /// Answers exactly once whether they logged in, perhaps before it returns.
    public abstract void Login(Action<bool> callback);
    public abstract void Logout();
    /// Forgets the log-in here, and the provider hears nothing of it.
    public abstract void Reset();

    public virtual string GetDisplayName() => "Unknown";
    public virtual void GetFriends(Action<List<string>>? callback) => callback?.Invoke([]);
    public virtual string GetAccessToken() => "";

    public void SetCustomBridgeName(string name) => BridgeName = name;
}
