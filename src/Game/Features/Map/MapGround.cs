using System.Numerics;
using KestromModule.UI.Extensions;

namespace Fennoway.Game;

/// What lies below all levels. Two copies of the same land take turns, whichever way the map is scrolled.
public sealed class MapGround : Component
{
    TableView table = null!;
    Node[] lands = [];

    /// Moves with the table's content, from whose lower edge it counts.
    public static MapGround Build(TableView table)
    {
        var ground = new Node("Ground").At(0, 0, Side.Bottom).Add<MapGround>(own => (own.table, own.lands) = (table, [Land(), Land()]));
        return ground.Holds(ground.lands);
    }

    static Node Land() => new Node("Land") { Extent = new Vector2(MapLand.Width, MapLand.Height), Pivot = Side.Bottom }
        .Add<Image>(image => (image.Picture, image.Catches) = (MapLand.Picture, false));

    protected override void WhenEnabled() => table.OnScrolling += Follow;
    protected override void WhenDisabled() => table.OnScrolling -= Follow;

    void Follow(Vector2 place)
    {
        var lowest = table.Content!.Size.Y - place.Y - table.Node.Size.Y;
        var first = MathF.Floor(lowest / MapLand.Height);
        for (var i = 0; i < lands.Length; i++) lands[i].Anchored = new Vector2(0, (first + i) * MapLand.Height);
    }
}
