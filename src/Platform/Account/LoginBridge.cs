namespace KestromPlatform.Thessil;

/// A way to log in.
public abstract class LoginBridge
{
    public enum TYPE { NONE = 0, FACEBOOK = 1, APPLE = 2, GOOGLE = 3 }

    public abstract string GetAccessToken();
}
