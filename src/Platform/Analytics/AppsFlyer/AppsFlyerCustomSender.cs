/*
 * Builds a request address from the caller's values and sends it by GET. Both public senders take
 * the same path: Send fills in three fixed values, checks that the required ones are there, joins
 * them into a query and starts SendEventLogAsync without waiting for it. The caller therefore
 * learns of a refusal or a network error from the log and not from an answer.
 */
using System.Net;
using KestromModule.ConfigurationSystem;
using KestromModule.Network;
using KestromPlatform.AnalyticsBase;

/// <summary>Tells the attribution service that this game has shown an advertisement for another one of the maker's, or that it was pressed.
/// Nothing uses it yet.</summary>
public static class AppsFlyerCustomSender
{
    const float TimeOut = 15;

    /// <summary>
    /// Send sets pid, af_cost_model and af_cost_currency itself, so a caller brings the other five.
    /// </summary>
    static readonly string[] keys = ["appid", "af_siteid", "af_ad", "pid", "af_cost_model", "af_cost_currency", "af_cost_value", "c"];

    public static void SendCPImpressionEvent(IDictionary<string, string> ps) =>
        Send(nameof(SendCPImpressionEvent), Configuration.Get("AppsFlyerImpressionUrl", ""), ps,
            device: (IsNumeric(ps) ? "&advertising_id=" : "&idfa=") + WebUtility.UrlEncode(Profile.VID));

    public static void SendCPClickEvent(IDictionary<string, string> ps) =>
        Send(nameof(SendCPClickEvent), Configuration.Get("AppsFlyerClickUrl", ""), ps, device: "");

    public static bool ValidateParameters(IDictionary<string, string> param)
    {
        if (keys.FirstOrDefault(key => !param.ContainsKey(key)) is not { } missing) return true;
        Debugger.Log($"AppsFlyerCustomSender.ValidateParameters::paramters are invalid!!! ({missing})");
        return false;
    }

    /// <summary>
    /// Writes the three fixed values into the caller's own dictionary, so it must be writable and
    /// stays changed, even when the check fails.
    /// </summary>
    static void Send(string caller, string root, IDictionary<string, string> ps, string device)
    {
        (ps["pid"], ps["af_cost_model"], ps["af_cost_currency"]) = ("pexmora", "CPI", "USD");
        if (!ValidateParameters(ps))
        {
            Debugger.Log($"AppsFlyerCustomSender.{caller}::parameters are invalid!!!");
            return;
        }
        // An appid of 123 gives the target id123, one without a digit stays as it is. It is left
        // out of the query because it stands in the path.
        var target = (IsNumeric(ps) ? "id" : "") + ps["appid"];
        var values = ps.Where(entry => entry.Key != "appid").Select(entry => $"&{entry.Key}={WebUtility.UrlEncode(entry.Value)}");
        Debugger.Log($"AppsFlyerCustomSender.{caller}::send to appsflyer. {target}");
        SendEventLogAsync(root, $"{target}?{device}{string.Concat(values)}").Forget();
    }

    /// <summary>As one of the stores gives its ids.</summary>
    static bool IsNumeric(IDictionary<string, string> ps) => ps.TryGetValue("appid", out var id) && id.Any(char.IsAsciiDigit);

    /// <summary>Without an address nobody wants to know.</summary>
    static async Task SendEventLogAsync(string root, string param)
    {
        // Both callers pass an empty root when the configuration has no address, and that ends
        // here without a log line.
        if (root == "" || Device.Info.Reach == Reach.None) return;
        if (AnalyticsManager.IsConsentMissing)
        {
            Debugger.Log("AppsFlyerCustomSender.SendEventLog:: GDPR not agreed");
            return;
        }
        var (error, _) = await WebRequestHelper.Get(root + param, TimeOut);
        Debugger.Log("AppsFlyerCustomSender.SendLog result : " + error.text);
    }
}
