using KestromModule.PexoPool;

namespace Fennoway.Game;

/// <summary>Land without a level, before the first and after the last. There the road leads over a finish line, with a cup beside it.</summary>
public sealed class LevelMapDummyItem : Recycler
{
    public const float Height = 1000;
    const float Square = 16, LineWidth = MapRoad.HalfWidth * 2 - 16;

    static readonly Picture Line = Picture.Painted(LineWidth, 3 * Square, canvas => RaceRoad.PaintChequers(canvas, 0, LineWidth, Square, 3));

    Node finish = null!, cup = null!;

    public static Node Build()
    {
        var row = Kit.Box(720, Height);
        var land = row.Add<LevelMapDummyItem>();
        land.cup = Kit.Art("trophy", 1.9f, Shade.High).Node;
        land.finish = Kit.Box(0, 0, new Node("Line") { Extent = Line.Size }.Add<Image>(image => (image.Picture, image.Catches) = (Line, false)), land.cup);
        return row.Holds(land.finish);
    }

    /// <summary>The level that would be here.</summary>
    public void Setup(int levelIndex)
    {
        var road = MapRoad.XOf(levelIndex);
        finish.Active = levelIndex > 0;
        finish.At(road, (MapRoad.Row - Height) / 2);
        // Where a sign would stand.
        cup.At((MapRoad.HalfWidth + 84) * -MathF.Sign(road), 20);
    }
}
