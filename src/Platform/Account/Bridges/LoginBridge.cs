namespace KestromPlatform.Thessil;

/// <summary>The way to log in with an account from elsewhere.</summary>
public abstract class LoginBridge
{
    public enum TYPE { NONE = 0, FACEBOOK = 1, APPLE = 2, GOOGLE = 3 }

    public abstract string BridgeName { get; set; }
    /// <summary>Whether the provider can be spoken to.</summary>
    public abstract bool IsReady { get; }
    public abstract bool IsCurrentPlatformSupported { get; }
    public abstract TYPE Type { get; }
    /// <summary>Who the player is at the provider; none while they aren't logged in there.</summary>
    public abstract string? UniqueId { get; }

    /// <summary>Answers exactly once whether they logged in, perhaps before it returns.</summary>
    public abstract void Login(Action<bool> callback);
    public abstract void Logout();
    /// <summary>Forgets the log-in here, and the provider hears nothing of it.</summary>
    public abstract void Reset();

    public virtual string GetDisplayName() => "Unknown";
    public virtual void GetFriends(Action<List<string>>? callback) => callback?.Invoke([]);
    public virtual string GetAccessToken() => "";

    public void SetCustomBridgeName(string name) => BridgeName = name;
}
