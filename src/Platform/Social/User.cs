namespace KestromPlatform.Corvin;

/// A player as the teams know him.
public sealed class User
{
    public string Name = "";
}
