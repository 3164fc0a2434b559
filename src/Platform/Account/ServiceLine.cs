using System.Text.Json;
using KestromModule.Network;
using KestromModule.SimpleJsonBase;
using KestromPlatform.Thessil;

namespace KestromPlatform.KelvarConfig;

/// <summary>The line to one of the maker's services: a question leaves as a POST, and its answer comes back as a record. Neither of them is
/// logged, since they hold passwords, sessions and names. Nothing is asked twice. The service's name begins each line of the log.</summary>
public sealed class ServiceLine(string service, float timeOutSec, string keyHeader = "apiKey")
{
    /// <summary>Wherever it stands in a refusal, the service doesn't know the session any more.</summary>
    const string Refused = "Invalid authentication credentials";

    sealed record Outcome(string? result);

    /// <summary>Each question takes them along as they are when it leaves. One that they call packed is packed.</summary>
    public Dictionary<string, string> Headers { get; } = new() { [WebRequestHelper.CONTENT_TYPE] = "application/json" };

    /// <summary>None when there is no good answer; the log tells why. The key is sent with all later questions, too.</summary>
    public Task<T?> AskAsync<T>(string url, string? body, string? apiKey) where T : class
    {
        Debugger.Assert(!string.IsNullOrEmpty(apiKey), $"{service} :: apiKey is null or empty");
        Headers[keyHeader] = apiKey ?? "";
        return AskAsync<T>(url, body);
    }

    public async Task<T?> AskAsync<T>(string url, string? body = null) where T : class
    {
        Debugger.Verbose($"{service} :: apiUrl : {url}");
        if (!url.StartsWith("http", StringComparison.Ordinal))
        {
            // Nobody was named who could be asked. As any other answer, this one comes in a later frame.
            await Frame.Next();
            return null;
        }
        var (error, answer) = await (Headers.ContainsKey("Content-Encoding")
            ? WebRequestHelper.PostForGzip(url, body, timeOutSec, Headers)
            : WebRequestHelper.Post(url, body, timeOutSec, Headers));
        // Whatever the status says. A line that is down says nothing of the session.
        if (IsSessionRefused(answer))
        {
            Debugger.Verbose("Session Expired !!");
            ThessilHelper.SetSessionExpire();
            return null;
        }
        if (!string.IsNullOrWhiteSpace(error.text)) Debugger.Verbose($"{service} :: error.text : {error.text}");
        else if (string.IsNullOrWhiteSpace(answer)) Debugger.Verbose($"{service} :: resultStr is null or white space");
        else return await ReadAsync<T>(answer, url);
        return null;
    }

    /// <summary>A good answer may hold any text: what a team writes of itself must not log out whoever reads it.</summary>
    static bool IsSessionRefused(string? answer)
    {
        if (answer?.Contains(Refused, StringComparison.Ordinal) != true) return false;
        try
        {
            return SimpleJsonConverter.Deserialize<Outcome>(answer)?.result is null or "failure";
        }
        catch (JsonException)
        {
            return true;
        }
    }

    /// <summary>Beside the frames: a thousand players would hold up several of them.</summary>
    static async Task<T?> ReadAsync<T>(string answer, string url) where T : class
    {
        try
        {
            return await Frame.Join(Task.Run(() => SimpleJsonConverter.Deserialize<T>(answer)));
        }
        catch (Exception e)
        {
            Debugger.Assert(false, $"{url} ::fail deserialize : {e.Message}");
            return null;
        }
    }
}
