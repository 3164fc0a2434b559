namespace KestromPlatform.Store;

public static class Constants
{
    public const string FAIL = "fail";
    public const string SUCCESS = "success";
    public const string YES = "yes";
    public const string NO = "no";
    public const string TRY = "try";
    /// <summary>Whether the player has ever paid.</summary>
    public static string IS_RICH_KEY => Device.Info.AppId + ".isRich";
}
