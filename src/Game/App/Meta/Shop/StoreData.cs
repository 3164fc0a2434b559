namespace Fennoway.Game;

public static class StoreData
{
    /// The player has bought himself free of ads.
    public static bool IsAdsFree => false;
}
