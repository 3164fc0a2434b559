using System.Web;

namespace KestromPlatform.DeepLink;

/// <summary>Nothing uses it yet.</summary>
public static class DeepLinkReceiver
{
    public delegate void OnDeepLink(string host, IReadOnlyDictionary<string, string> queryParams);

    /// <summary>Whether a link of its own has started the game; tells then what it says.</summary>
    public static bool CallIfActivated(OnDeepLink? onDeepLink)
    {
        var url = Device.Info.LaunchUrl;
        if (!url.StartsWith(DeepLinkConstant.CurrentAppUrl, StringComparison.OrdinalIgnoreCase) || !Uri.TryCreate(url, UriKind.Absolute, out var link)) return false;
        Debugger.Verbose("DeepLinkReceiver.OnDeepLinkActivated passed " + url);
        var query = HttpUtility.ParseQueryString(link.Query);
        onDeepLink?.Invoke(link.Host, query.AllKeys.OfType<string>().ToDictionary(name => name, name => query[name] ?? ""));
        return true;
    }
}
