using System.Numerics;
using KestromModule.UI.Extensions;

namespace Fennoway.Game;

/// <summary>What lies below all levels. Two copies of the same land take turns, whichever way the map is scrolled.</summary>
public sealed class MapGround : Component
{
    TableView table = null!;

    /// <summary>What hangs there stays with the land.</summary>
    public Node[] Lands { get; private set; } = [];
    /// <summary>Over the land and below the signs, always in the middle of the screen.</summary>
    public Node Air { get; private set; } = null!;

    /// <summary>Moves with the table's content, from whose lower edge it counts.</summary>
    public static MapGround Build(TableView table)
    {
        var ground = new Node("Ground").At(0, 0, Side.Bottom).Add<MapGround>(own => (own.table, own.Lands, own.Air) = (table, [Land(), Land()], new Node("Air")));
        return ground.Holds([.. ground.Lands, ground.Air]);
    }

    static Node Land() => new Node("Land") { Extent = new Vector2(MapLand.Width, MapLand.Height), Pivot = Side.Bottom }
        .Add<Image>(image => (image.Picture, image.Catches) = (MapLand.Picture, false));

    protected override void WhenEnabled() => table.OnScrolling += Follow;
    protected override void WhenDisabled() => table.OnScrolling -= Follow;

    void Follow(Vector2 place)
    {
        var lowest = table.Content!.Size.Y - place.Y - table.Node.Size.Y;
        var first = MathF.Floor(lowest / MapLand.Height);
        for (var i = 0; i < Lands.Length; i++) Lands[i].Anchored = new Vector2(0, (first + i) * MapLand.Height);
        Air.Anchored = new Vector2(0, lowest + table.Node.Size.Y / 2);
    }
}
