namespace KestromPlatform.DeepLink;

/// <summary>Each of the maker's apps answers to links of its own: "game-pexoedu://…".</summary>
public static class DeepLinkConstant
{
    public static string CurrentAppUrl => GetAppUrl(Device.Info.AppId.Split('.')[^1]);

    public static string GetAppUrl(string appname) => appname + "-pexoedu://";
}
