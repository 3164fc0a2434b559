namespace Fennoway.Game;

/// <summary>The shadows of all things. Light comes from the upper left.</summary>
public static class Shade
{
    public static readonly Shadow
        // On the board and the map: what stands there; bushes and what lies flat; trees.
        High = new(4, 7, 3.2f, Color.Of("#232A5578")),
        Low = new(1.5f, 2.5f, 1.6f, Color.Of("#232A5550")),
        Tall = new(7, 10, 5, Color.Of("#232A556E")),
        // In the interface: buttons, rows and badges; the main action and bars; popups.
        Near = new(2, 4, 2.5f, Color.Of("#1E2A5A4B")),
        Lift = new(3, 8, 5, Color.Of("#1E22475F")),
        Panel = new(4, 14, 9, Color.Of("#10143A82"));
}
