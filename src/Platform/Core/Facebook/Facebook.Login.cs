namespace Fennoway.Game;

// Logging in with the network's account, and what its servers say of a player.
public static partial class Facebook
{
    sealed partial class State
    {
        public AccessToken? Token;
        public Func<string, (string? Error, string Text)> Servers = _ => (null, "{}");
    }

    public sealed record AccessToken(string TokenString, string UserId, DateTime ExpirationTime);
    /// <summary>Without a token it has failed.</summary>
    public sealed record LoginAnswer(AccessToken? AccessToken);

    public static bool IsLoggedIn => Run.Get<State>().Token != null;
    /// <summary>Stands in for the servers: gets a path, and answers an error or a text.</summary>
    public static Func<string, (string? Error, string Text)> Servers { set => Run.Get<State>().Servers = value; }

    /// <summary>Tells none when the player cancels.</summary>
    public static void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<LoginAnswer?> callback)
    {
        Debugger.Verbose($"Facebook :: asks for {string.Join(", ", permissions)}");
        LogInAsync(callback).Forget();
    }

    static async Task LogInAsync(Action<LoginAnswer?> callback)
    {
        var id = await OutsideLogin.Ask("FACEBOOK");
        if (!string.IsNullOrEmpty(id)) Run.Get<State>().Token = new AccessToken($"{Guid.NewGuid()}", id, Clock.UtcNow.AddDays(60));
        callback(id == null ? null : new LoginAnswer(id == "" ? null : Run.Get<State>().Token));
    }

    public static void LogOut() => Run.Get<State>().Token = null;

    public static void Get(string path, Action<string?, string> callback)
    {
        var (error, text) = Run.Get<State>().Servers(path);
        Frame.Post(() => callback(error, text));
    }
}
