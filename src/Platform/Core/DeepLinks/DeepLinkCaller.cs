using System.Net;

namespace KestromPlatform.DeepLink;

/// <summary>Nothing uses it yet.</summary>
public static class DeepLinkCaller
{
    /// <summary>Opens another of the maker's apps, if it is there. Nobody says whether it is.</summary>
    public static void OpenApp(string appname, IReadOnlyDictionary<string, string> args)
    {
        var url = $"{DeepLinkConstant.GetAppUrl(appname)}?{string.Join('&', args.Select(pair => $"{pair.Key}={WebUtility.UrlEncode(pair.Value)}"))}";
        Debugger.Verbose("DeepLinkCaller.OpenApp " + url);
        Browser.Open(url);
    }
}
