using System.Numerics;
using Record;
using SkiaSharp;

namespace Tessaro;

// What grows on closed cells above the playing area.
public partial class TileView
{
    /// <summary>Shared by all cells; every start of a game begins anew.</summary>
    sealed class Placed
    {
        public bool HasBigDeco;
        public int SpecialDecoCount;
    }

    Node? tileDeco, tileDecoHouse;

    /// <summary>What stands on this cell for its looks.</summary>
    public Node? Deco => tileDecoHouse ?? tileDeco;

    public static bool HasBigDeco { get => Run.Get<Placed>().HasBigDeco; set => Run.Get<Placed>().HasBigDeco = value; }
    public static int SpecialDecoCount { get => Run.Get<Placed>().SpecialDecoCount; set => Run.Get<Placed>().SpecialDecoCount = value; }

    void DrawDeco(Theme theme)
    {
        var top = TileUtility.GetTopOpenY(View!.Controller!.Tiles);
        if (Tile.Y > top + 1) DrawDecoTree(theme);
        if (Tile.Y > top + 1 && Tile.Y <= top + 3) DrawDecoTube(theme);
        if (Tile.Y > top + 2) DrawBigDeco();
    }

    public void DrawDecoTree(Theme theme)
    {
        if (tileDecoHouse != null || theme.themeType == ThemeType.Hard || Dice.Range(0, 15) != 0) return;
        tileDeco = Place(Scenery.Trees(theme));
    }

    public void DrawDecoTube(Theme theme)
    {
        if (tileDecoHouse != null || tileDeco != null) return;
        var isHard = theme.themeType == ThemeType.Hard;
        if (SpecialDecoCount >= (isHard ? 4 : 2) || Dice.Range(0, 15) != 0) return;
        tileDeco = Place(isHard ? Scenery.HardPieces(theme) : Scenery.SpecialPieces(theme));
        SpecialDecoCount++;
    }

    public void DrawBigDeco()
    {
        if (HasBigDeco || Dice.Range(0, 20) != 0) return;
        DestroyDeco();
        tileDecoHouse = Place([Scenery.BigPiece]);
        HasBigDeco = true;
    }

    /// <summary>Nearer than all pieces, and not quite like the next one. It is never turned: light comes from the upper left everywhere.</summary>
    Node Place(Func<Node>[] templates)
    {
        var deco = templates[Dice.Range(0, templates.Length)]();
        Node.Holds(deco);
        deco.LocalPosition = new Vector3(0, Dice.Range(-20f, 20f), -16);
        deco.LocalScale = new Vector3(Dice.Range(0.88f, 1.12f));
        return deco;
    }

    /// <summary>The road is one picture for the whole board. This is a piece of it for cells that are lifted out.</summary>
    public static Node AddStage(TileView[] cells)
    {
        var colors = GroundColors.Of(ThemeHelper.GetTheme(PlayerInfo.HighestOpenedLevelIndex).themeType);
        var picture = GroundPainter.Stage(colors, [.. cells.Select(cell => new SKPointI(cell.Tile.X, cell.Tile.Y))]);
        var stage = new Node("Stage") { Extent = picture.Size };
        stage.Add<Image>(image => image.Picture = picture);
        cells[0].Node.Holds(stage);
        Vector3[] places = [.. cells.Select(cell => cell.Node.LocalPosition)];
        var middle = (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;
        // Below all that stands on them.
        stage.LocalPosition = (middle - places[0]) with { Z = 30 };
        return stage;
    }

    public void DestroyDeco()
    {
        tileDeco?.DestroyNow();
        tileDecoHouse?.DestroyNow();
        (tileDeco, tileDecoHouse) = (null, null);
    }
}
