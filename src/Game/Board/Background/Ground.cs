using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>All that lies below the pieces, painted in one picture when a game starts: the road with its cells, and the garden around it.</summary>
public sealed class Ground : Component
{
    /// <summary>Larger than any screen, also when the play view is made smaller or swings in from the side, and a tenth of its way too far.</summary>
    internal const float Width = 1240, Height = 1720;
    /// <summary>The lower edge of the road that the row of slots stands on.</summary>
    internal const float RoadEnd = 1390;

    /// <summary>Where the page's bar ends, with some lawn around it.</summary>
    internal const float BarEnd = 230;

    /// <summary>Where the page puts its round buttons.</summary>
    static readonly Vector2[] Boosters = [new(Width / 2 - 172, 1524), new(Width / 2, 1524), new(Width / 2 + 172, 1524)];

    /// <summary>A new ground may come so much later than its board, whose page begins in the dark. After that the frame is held up for it.</summary>
    const float Patience = 1;

    Image picture = null!;
    (View, Theme)? wanted;
    Picture? coming;
    double latest;

    /// <summary>The board has its own below it.</summary>
    public bool IsReady => wanted == null && coming == null;

    /// <summary>Stands still while the board's cells are moved into the middle of the screen.</summary>
    public static Ground Build(Vector2 boardMiddle)
    {
        var node = new Node("Ground") { Extent = new Vector2(Width, Height), LocalPosition = new Vector3(-boardMiddle, 30) };
        return node.Add<Ground>(ground => ground.picture = node.Add<Image>(image => image.Catches = false));
    }

    /// <summary>A garden without a board: the next one has something below it while its own ground is being painted.</summary>
    public void PaintAhead(Theme theme)
    {
        var exit = Height / 2 + Node.LocalPosition.Y + Constants.Height * Constants.CellSize / 2;
        var painter = new GroundPainter(GroundColors.Of(theme.themeType), new SKPoint(0, exit), new SKRect(0, 0, Width, Height), RoadEnd);
        var lawn = painter.LawnAround((_, y) => y < 0);
        picture.Picture = Picture.PaintedAhead(Width, Height, Node.WorldScale.Y, canvas => painter.Paint(canvas, lawn));
    }

    /// <summary>A frame later, if there is something to see meanwhile: a game that starts has enough to do.</summary>
    public void Draw(View view, Theme theme)
    {
        wanted = (view, theme);
        if (picture.Picture == null) Begin();
    }

    void Begin()
    {
        if (wanted is not var (view, theme)) return;
        wanted = null;
        var cell = PlaceOf(view.GetTileView(0, 0));
        var origin = new Vector2(cell.X - Constants.CellSize / 2, cell.Y + Constants.CellSize / 2);
        var colors = GroundColors.Of(theme.themeType);
        var painter = new GroundPainter(colors, new SKPoint(origin.X, origin.Y), new SKRect(0, 0, Width, Height), RoadEnd);
        var lawn = painter.LawnAround(view.IsRoad);
        var outlook = Outlook.Above(origin.Y - (TileUtility.GetTopOpenY(view.Controller!.Tiles) + 1) * Constants.CellSize);
        var plants = Plant(view, origin, outlook);
        // Boards take their pieces a moment before they are seen; painting in their first frame would make it stumble.
        coming = Picture.PaintedAhead(Width, Height, Node.WorldScale.Y, canvas =>
        {
            painter.Paint(canvas, lawn);
            outlook?.Paint(canvas, colors);
            plants.Paint(canvas, theme.themeType);
        });
        latest = Frame.Time + Patience;
        ShowWhenReady();
    }

    protected override void EachFrame()
    {
        Begin();
        ShowWhenReady();
    }

    void ShowWhenReady()
    {
        if (coming == null || (picture.Picture != null && !coming.IsReady && Frame.Time < latest)) return;
        (picture.Picture, coming) = (coming, null);
    }

    /// <summary>On the picture, y down.</summary>
    Vector2 PlaceOf(Node node)
    {
        var place = Node.FromWorld(node.Position);
        return new Vector2(Width / 2 + place.X, Height / 2 - place.Y);
    }

    Gardener Plant(View view, Vector2 origin, Outlook? outlook)
    {
        const float cell = Constants.CellSize;
        var shape = view.TileViews.Aggregate(17, (sum, tileView) => sum * 31 + (tileView.Tile.IsOpened ? 1 : 0));
        var gardener = new Gardener(IsLawn, new Random(shape));
        foreach (var tileView in view.Node.AllBelow<TileView>(withInactive: true))
        {
            if (tileView.Deco is not { } deco) continue;
            var (place, radius) = (PlaceOf(deco), MathF.Max(deco.Size.X, deco.Size.Y) / 2);
            // Half a tree would look out from behind the bar.
            if (outlook != null || place.Y - radius < BarEnd) tileView.DestroyDeco();
            else gardener.Respect(place, radius);
        }
        outlook?.Furnish(gardener);
        foreach (var booster in Boosters) gardener.Spare(booster, 90);
        var places = Places().ToArray();
        gardener.PlantGroups(places);
        gardener.PlantFlowers(places);
        return gardener;

        // The sides are seen while one board follows the other.
        bool IsLawn(Vector2 at) => at.X > 0 && at.X < Width && at.Y > BarEnd && outlook?.IsRoad(at) != true
            && (at.Y > RoadEnd || !view.IsRoad((int)MathF.Floor((at.X - origin.X) / cell), (int)MathF.Floor((origin.Y - at.Y) / cell)));

        // The middles of all cells, and the corners between them.
        IEnumerable<Vector2> Places()
        {
            for (var y = 60f; y < Height; y += cell / 2)
                for (var x = 60f; x < Width; x += cell / 2)
                    yield return new Vector2(x + (origin.X - 60) % (cell / 2), y + (origin.Y - 60) % (cell / 2));
        }
    }
}
