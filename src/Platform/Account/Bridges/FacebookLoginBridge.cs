/*
 * Logs the player in through Facebook and remembers token, user id and picture. Login answers at
 * once from a remembered log-in; otherwise it opens Facebook's window, and FacebookLoginCallback
 * then asks for the picture before Remember stores it all and reports success. OnCompleteLogin
 * holds the one caller who waits, and being null means that nobody does. If the player returns to
 * the game and Facebook stays silent, WaitAndHandleLoginResult reports a failure instead.
 */
using System.Text.Json;
using Fennoway.Game;
using KestromPlatform.Base;

namespace KestromPlatform.Thessil;

public sealed class FacebookLoginBridge : RememberedLogin<FacebookLoginBridge.LoginInfo>, IApplicationEventListener
{
    /// <summary>How long the answer may take once the player is back in the game.</summary>
    const int SecondsAfterReturn = 3;

    /// <summary>
    /// False only between opening the log-in window and Facebook's callback.
    /// </summary>
    bool isCompleteFacebookLoginCallback = true;

    public sealed class LoginInfo
    {
        public string? token, userId, picture;
    }

    public FacebookLoginBridge() : base("FB_LB_INFO")
    {
        BridgeName = "FACEBOOK";
        // Without this, OnPauseChanged would not be told of the player's return, and a silent
        // log-in would never time out.
        ApplicationEventHelper.AddListener(this);
    }

    /// <summary>While the player logs in.</summary>
    event Action<bool>? OnCompleteLogin;

    public override bool IsReady => Facebook.IsInitialized;
    public override TYPE Type => TYPE.FACEBOOK;
    public int callbackOrder => 0;

    protected override string? IdOf(LoginInfo known) => known.userId;

    public override void Login(Action<bool> callback)
    {
        // Whoever asked before hears of no other answer.
        if (OnCompleteLogin != null) OnCompleteWithResult(false);
        OnCompleteLogin = callback;
        if (Info != null)
        {
            OnCompleteWithResult(true);
            return;
        }
        isCompleteFacebookLoginCallback = false;
        Facebook.LogInWithReadPermissions(["public_profile", "email"], FacebookLoginCallback);
    }

    void FacebookLoginCallback(Facebook.LoginAnswer? result)
    {
        isCompleteFacebookLoginCallback = true;
        // An answer that comes after the timeout is dropped: nobody waits for it, and nothing is
        // remembered.
        if (OnCompleteLogin == null) Debugger.Verbose("ThessilFacebook :: FacebookLoginCallback :: has already failed by timeout");
        else if (result?.AccessToken is { } token && Facebook.IsLoggedIn)
            Facebook.Get("me/picture?type=normal&redirect=false", (error, reply) => Remember(token, error, reply));
        else
        {
            Debugger.Verbose(result == null ? "User cancelled login" : "result.AccessToken is NULL");
            OnCompleteWithResult(false);
        }
    }

    void Remember(Facebook.AccessToken token, string? error, string reply)
    {
        // A failed request for the picture fails the whole log-in, and Info stays as it was. A
        // good reply without a picture address still logs in, with a null picture.
        if (string.IsNullOrEmpty(error)) Info = new LoginInfo { token = token.TokenString, userId = token.UserId, picture = PictureOf(reply) };
        OnCompleteWithResult(string.IsNullOrEmpty(error));
    }

    /// <summary>Whoever is told may log in again at once.</summary>
    void OnCompleteWithResult(bool isLoggedIn)
    {
        Debugger.Verbose($"ThessilFacebook :: OnCompleteWithResult !! : {isLoggedIn}");
        // Cleared before the call, because the one who is told may call Login from inside it, and
        // clearing afterwards would wipe out the new caller. It also keeps a second result from
        // being told to anyone.
        var told = OnCompleteLogin;
        OnCompleteLogin = null;
        told?.Invoke(isLoggedIn);
    }

    public override void Logout()
    {
        base.Logout();
        Facebook.LogOut();
    }

    /// <summary>Their ids.</summary>
    public override void GetFriends(Action<List<string>>? callback)
    {
        // The list is empty, too, when the request fails or its reply can't be read, so the
        // callback can't tell these cases from having no friends.
        if (!Facebook.IsLoggedIn) callback?.Invoke([]);
        else Facebook.Get("/me/friends?fields=id,name", (error, reply) =>
        {
            if (!string.IsNullOrEmpty(error)) Debugger.Verbose($"Facebook:API:me/friends error : {error}");
            callback?.Invoke(string.IsNullOrEmpty(error) ? FriendsOf(reply) : []);
        });
    }

    public void OnPauseChanged(bool paused)
    {
        if (!paused && OnCompleteLogin != null) WaitAndHandleLoginResult().Forget();
    }

    /// <summary>A player who comes back without an answer has left the window of the log-in.</summary>
    async Task WaitAndHandleLoginResult()
    {
        Debugger.Verbose("ThessilFacebook :: WaitAndHandleLoginResult");
        // A callback 2 seconds after the return ends the wait here, and the answer is left to the
        // callback and Remember, even if the picture is still on its way. With none after 3
        // seconds the log-in fails.
        if (await Patience.Wait(SecondsAfterReturn, () => isCompleteFacebookLoginCallback)) return;
        Debugger.Verbose("--------------------- ThessilFacebook :: WaitAndHandleLoginResult : timeout !! call fail callback");
        OnCompleteWithResult(false);
    }

    public void OnFocusChanged(bool focused) { }
    public void OnQuitting() { }

    static string? PictureOf(string reply) => DataOf(reply) is { ValueKind: JsonValueKind.Object } data ? TextOf(data, "url") : null;

    /// <summary>
    /// Entries without a textual id are left out: {"data":[{"id":"1"},{"id":2},{}]} gives just "1".
    /// </summary>
    static List<string> FriendsOf(string reply) =>
        DataOf(reply) is { ValueKind: JsonValueKind.Array } friends ? [.. friends.EnumerateArray().Select(friend => TextOf(friend, "id")).OfType<string>()] : [];

    /// <summary>What the network's servers put around all that they say.</summary>
    static JsonElement? DataOf(string reply)
    {
        try
        {
            // Where "data" is missing this is a default element of kind Undefined, not null, which
            // is why the callers test the kind as well.
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(reply)?.GetValueOrDefault("data");
        }
        catch (JsonException e)
        {
            Debugger.Verbose($"Facebook:API: no JSON: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// The kind is tested first, since TryGetProperty throws on anything but an object.
    /// </summary>
    static string? TextOf(JsonElement thing, string member) =>
        thing.ValueKind == JsonValueKind.Object && thing.TryGetProperty(member, out var text) && text.ValueKind == JsonValueKind.String ? text.GetString() : null;
}
