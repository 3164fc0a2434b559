namespace Fennoway.Game;

/// <summary>What a new player begins with.</summary>
public static class InventoryInitialInfo
{
    public static int Coin => 200;
    public static int Heart => 5;
    /// <summary>Magnets and extra slots each, given when the ready popup first offers them.</summary>
    public static int ReadyBooster => 3;
}
