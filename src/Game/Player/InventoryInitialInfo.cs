namespace Fennoway.Game;

/// What a new player begins with.
public static class InventoryInitialInfo
{
    public static int Coin => 200;
    public static int Heart => 5;
    /// Magnets and extra slots each, given when the ready popup first offers them.
    public static int ReadyBooster => 3;
}
