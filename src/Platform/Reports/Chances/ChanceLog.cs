namespace Utility.Log;

/// <summary>Words of the events about chances that the player was offered.</summary>
public static class ChanceLog
{
    public const string Life = "life";
    public const string WatchAd = "watchad";
    public const string PlayOn = "playon";
    public const string Full = "full";
    public const string Success = "success";
}
