using System.Net;
using System.Text;
using KestromModule.Network;

namespace Pexmora;

/// <summary>Plain requests for whoever needs no more than the text of the answer, that of an error page included.</summary>
public static class Request
{
    const int JsonTimeOut = 15;

    sealed class State { public Dictionary<string, string> tempHeaders = []; }

    /// <summary>Goes with the next request, whichever that is. A name that waits already is refused.</summary>
    public static void SetHeader(string name, string value)
    {
        Platform.AssertText(name, "Request.SetHeader name instance is null or empty");
        Platform.AssertText(value, "Request.SetHeader value instance is null or empty");
        Run.Get<State>().tempHeaders.Add(name, value);
    }

    // With a callback, which is not called where no answer came.

    public static void GET(string url, Action<string>? callback = null)
    {
        Debugger.Verbose("Request.Get url : " + url);
        SendAsync(new HttpCall("GET", url), "Request::GET success!", callback).Forget();
    }

    public static void PUT(string url, byte[] data, Action<string>? callback = null)
    {
        Debugger.Verbose("Request.Put url : " + url);
        Debugger.Verbose($"Request.Put data : {data.Length} bytes");
        SendAsync(new HttpCall("PUT", url) { Body = data }, "Request::PUT success!", callback).Forget();
    }

    /// <summary>With another method than PUT.</summary>
    public static void PUT(string url, string method, byte[] data, Action<string>? callback = null)
    {
        Debugger.Verbose($"Request.Put({method}) url : {url}");
        Debugger.Verbose($"Request.Put({method}) data : {data.Length} bytes");
        SendAsync(new HttpCall(method, url) { Body = data }, "Request::PUT success!", callback).Forget();
    }

    public static void POST(string url, IReadOnlyDictionary<string, string> form, Action<string>? callback = null)
    {
        Debugger.Verbose("Request.Post url : " + url);
        Debugger.Verbose("Request.Post form: " + string.Join(", ", form.Keys));
        var call = new HttpCall("POST", url) { Body = Encoding.UTF8.GetBytes(TextOf(form)), Headers = Typed("application/x-www-form-urlencoded") };
        SendAsync(call, "Form upload complete!", callback).Forget();
    }

    // Awaited: they throw where there is no good answer.

    public static Task<string> PostAsync(string url, IReadOnlyDictionary<string, string> form) =>
        PostAsync(url, TextOf(form), "application/x-www-form-urlencoded", float.PositiveInfinity);

    public static Task<string> PostAsync(string url, string postData) => PostAsync(url, postData, "application/json", JsonTimeOut);

    static async Task<string> PostAsync(string url, string body, string type, float timeOut)
    {
        Debugger.Verbose("Request.PostAsync url : " + url);
        var (error, answer) = await WebRequestHelper.Post(url, body, timeOut, TakeHeaders(Typed(type)));
        return string.IsNullOrEmpty(error.text) ? answer ?? "" : throw new WebRequestException(error.text);
    }

    static async Task SendAsync(HttpCall call, string success, Action<string>? callback)
    {
        var www = await Http.Send(call with { Headers = TakeHeaders(call.Headers) }).Done;
        if (www.Failure != null)
        {
            Debugger.Error(www.Failure);
            return;
        }
        Debugger.Verbose(success);
        callback?.Invoke(Encoding.UTF8.GetString(www.Body));
    }

    static Dictionary<string, string> TakeHeaders(IReadOnlyDictionary<string, string> usual)
    {
        var headers = new Dictionary<string, string>(usual);
        foreach (var (name, value) in Run.Get<State>().tempHeaders) headers[name] = value;
        Run.Get<State>().tempHeaders = [];
        return headers;
    }

    static Dictionary<string, string> Typed(string type) => new() { [WebRequestHelper.CONTENT_TYPE] = type };

    /// <summary>As the body of a request.</summary>
    public static string TextOf(IReadOnlyDictionary<string, string> form) =>
        string.Join('&', form.Select(field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}"));
}
