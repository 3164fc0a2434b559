using System.Numerics;
using SkiaSharp;

namespace Fennoway.Tests.Engine;

public sealed class RendererTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0), Blue = new(0, 0, 1);

    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    Node Box(Color color, float size, Node? parent = null, float x = 0)
    {
        var node = new Node("box", parent ?? test.Root) { Size = new Vector2(size), Anchored = new Vector2(x, 0) };
        node.Add<Image>(i => i.Color = color);
        return node;
    }

    /// <summary>Colours along a line, the middle one if not told, at places of the world.</summary>
    static string Colors(params int[] at) => ColorsAt(0, at);

    static string ColorsAt(int y, params int[] at)
    {
        using var picture = SKBitmap.Decode(Renderer.Screenshot(360, 780));
        return string.Join(" ", at.Select(x => picture.GetPixel(180 + x / 2, 390 - y / 2) switch
        {
            { Red: > 250, Blue: < 5 } => "red",
            { Red: < 5, Blue: > 250 } => "blue",
            { Red: > 120 and < 135, Blue: > 120 and < 135 } => "both",
            _ => "ground"
        }));
    }

    [Theory]
    [InlineData(false, false, "ground red ground")]
    [InlineData(true, false, "red ground red")]
    [InlineData(false, true, "ground red ground")]
    [InlineData(true, true, "red ground red")]
    public void A_mask_shows_what_is_below_it_inside_or_only_outside(bool outside, bool shaped, string seen)
    {
        var mask = new Node("mask", test.Root) { Size = new Vector2(100) };
        mask.Add<Mask>(m =>
        {
            m.ShowsOutside = outside;
            if (shaped) m.Shape = Picture.Painted(100, 100, c => c.DrawCircle(50, 50, 50, new SKPaint()));
        });
        Box(Red, 300, mask);

        Assert.Equal(seen, Colors(-100, 0, 100));
    }

    [Fact]
    public void What_fills_its_place_does_not_shine_out_of_the_edge_of_its_neighbour_on_the_sheet()
    {
        foreach (var (color, x) in new[] { (SKColors.Red, -100), (SKColors.Blue, 100) })
            new Node("box", test.Root) { Size = new Vector2(50), Anchored = new Vector2(x, 0), LocalAngles = new Vector3(0, 0, 10) }
                .Add<Image>().Picture = Picture.Painted(50, 50, canvas => canvas.Clear(color));
        using var picture = SKBitmap.Decode(Renderer.Screenshot(360, 780));
        var ground = picture.GetPixel(180, 390).Red;
        Assert.All(picture.Pixels.Where((_, i) => i % 360 > 180), pixel => Assert.InRange(pixel.Red, 0, ground));
    }

    [Fact]
    public void What_was_painted_ahead_is_there_before_it_is_seen_and_looks_the_same()
    {
        using var window = new SKBitmap(360, 780);
        using var canvas = new SKCanvas(window);
        Screen.Resize(360, 780);
        Renderer.Canvas = canvas;
        var big = Picture.PaintedAhead(200, 700, 1, Draw);
        var card = Box(Color.White, 300);
        card.Get<Image>()!.Picture = Picture.Painted(300, 300, Draw);
        // As popups begin.
        card.LocalScale = default;
        var painting = Renderer.PaintAhead(card);
        Assert.False(big.IsReady || painting.IsCompleted);
        test.Steps(2);
        Assert.True(big.IsReady && painting.IsCompleted);

        var made = Renderer.Rasterised;
        card.LocalScale = Vector3.One;
        new Node("big", test.Root) { Size = big.Size, Anchored = new Vector2(200, 0) }.Add<Image>().Picture = big;
        test.Steps(5);
        Assert.Equal(made, Renderer.Rasterised);
        var ahead = window.Bytes;
        Renderer.Canvas = null;
        test.Root.AllBelow<Image>().ForEach(image => image.Picture = Picture.Painted(image.Picture!.Size.X, image.Picture.Size.Y, Draw));
        Renderer.Draw(canvas, 360, 780);
        // Its smooth edges may differ by a trace, as it lies elsewhere on its sheet.
        Assert.All(window.Bytes.Zip(ahead), pixel => Assert.InRange(pixel.First - pixel.Second, -10, 10));

        static void Draw(SKCanvas canvas)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Teal };
            canvas.DrawColor(SKColors.White);
            canvas.DrawCircle(90, 50, 41.3f, paint);
            canvas.DrawCircle(90, 250, 41.3f, paint);
        }
    }

    [Theory]
    [InlineData(1, 1, false, 0)]
    [InlineData(0.9f, 1, false, 1)]
    [InlineData(1, 0.9f, false, 1)]
    [InlineData(1, 1, true, 1)]
    public void What_lies_below_a_full_cover_is_not_painted(float alpha, float groupAlpha, bool isCut, int painted)
    {
        Box(Color.White, 50).Get<Image>()!.Picture = Picture.Painted(50, 50, c => c.Clear(Red));
        var room = new Node("room", test.Root) { Size = new Vector2(40) };
        if (isCut) room.Add<Mask>();
        if (groupAlpha < 1) room.Add<Group>().Alpha = groupAlpha;
        Box(Blue.Fade(alpha), 3000, room);

        Renderer.Screenshot(360, 780);
        Assert.Equal(painted, Renderer.Rasterised);
    }

    [Fact]
    public void Through_a_cover_that_fades_in_the_rest_is_seen()
    {
        Box(Red, 100);
        var cover = new Node("cover", test.Root) { Size = new Vector2(3000) };
        cover.Add<Group>().Alpha = 0.5f;
        cover.Add<Image>(image => image.Color = Blue);
        Assert.Equal("both", Colors(0));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void A_slow_device_is_spared_soft_shadows(bool isPlain, int painted)
    {
        Renderer.IsPlain = isPlain;
        var image = Box(Color.White, 50).Get<Image>()!;
        (image.Picture, image.Shadow) = (Picture.Painted(50, 50, c => c.Clear(Red)), new Shadow(2, 6, 4, Color.Black));
        Renderer.Screenshot(360, 780);
        Assert.Equal(painted, Renderer.Rasterised);
    }

    [Fact]
    public void A_group_fades_as_one()
    {
        Box(Blue, 400);
        var group = new Node("group", test.Root);
        group.Add<Group>(g => g.Alpha = 0.5f);
        Box(Blue, 200, group);
        Box(Red, 100, group);

        // Were each faded alone, the blue box would shine through the red one.
        Assert.Equal("blue both blue", Colors(-80, 0, 80));
    }

    [Fact]
    public void What_a_fading_group_lifts_over_others_fades_with_it()
    {
        var group = new Node("group", test.Root);
        group.Add<Group>(g => g.Alpha = 0.5f);
        Box(Blue, 100, group);
        Box(Red, 100, group, x: -200);
        // Between them in the order of drawing, and out of sight.
        Box(Red, 100, x: 5000);
        var lifted = new Node("lifted", group) { Size = new Vector2(100), Anchored = new Vector2(200, 0) };
        lifted.Add<Canvas>(canvas => canvas.Order = 1);
        Box(Blue, 100, lifted);

        Assert.DoesNotContain("ground", Shades(-200, 0, 200));
    }

    /// <summary>"ground" where nothing was drawn.</summary>
    static string Shades(params int[] at)
    {
        using var picture = SKBitmap.Decode(Renderer.Screenshot(360, 780));
        return string.Join(" ", at.Select(x => picture.GetPixel(180 + x / 2, 390) == picture.GetPixel(5, 390) ? "ground" : "something"));
    }

    [Fact]
    public void A_tilted_picture_is_narrower_and_stands_upright()
    {
        var card = Box(Color.White, 400);
        card.Get<Image>()!.Picture = Picture.Painted(40, 40, c => c.Clear(Red));
        card.LocalAngles = new Vector3(0, 60, 0);

        Assert.Equal("ground red red ground", Colors(-130, -90, 90, 130));
        Assert.Equal("red red", ColorsAt(180, -90, 90));
        Assert.Equal("red red", ColorsAt(-180, -90, 90));
    }

    [Fact]
    public void What_has_turned_once_around_is_as_sharp_as_before()
    {
        var coin = Box(Color.White, 78, x: 0.7f);
        coin.Get<Image>()!.Picture = Picture.Art("coin");
        var before = Renderer.Screenshot(360, 780);
        coin.LocalAngles = new Vector3(0, 0, 360);
        Assert.Equal(before, Renderer.Screenshot(360, 780));
    }

    [Fact]
    public void A_still_screen_draws_no_vectors_again_until_the_window_changes()
    {
        var node = Box(Color.White, 78);
        node.Get<Image>()!.Picture = Picture.Art("coin");
        new Node("text", test.Root).Add<Label>(l => l.Text = "250");
        new Node("hidden", test.Root) { LocalScale = default }.Add<Label>(l => l.Text = "100");

        var first = Renderer.Screenshot(360, 780);
        var made = Renderer.Rasterised;
        Assert.Equal(first, Renderer.Screenshot(360, 780));
        Assert.Equal(made, Renderer.Rasterised);
        Renderer.Screenshot(540, 1170);
        Assert.Equal(made * 2, Renderer.Rasterised);
    }

    [Fact]
    public void Drawings_that_were_not_seen_for_long_give_their_memory_back()
    {
        using var window = new SKBitmap(360, 780);
        using var canvas = new SKCanvas(window);
        var drawn = 0;
        Box(Color.White, 1400).Get<Image>()!.Picture = Picture.Painted(1400, 1400, _ => drawn++);
        var image = Box(Color.White, 1400).Get<Image>()!;
        // Two megabytes each, and together more than is kept.
        Picture[] pictures = [.. Enumerable.Range(0, 40).Select(_ => Picture.Painted(1400, 1400, c => c.Clear(Red)))];
        foreach (var picture in pictures) Show(picture);
        for (var frame = 0; frame < 130; frame++) Show(null);

        var made = Renderer.Rasterised;
        Show(pictures[0]);
        Assert.Equal(made + 1, Renderer.Rasterised);
        // It was in sight all the time.
        Assert.Equal(1, drawn);

        void Show(Picture? picture)
        {
            image.Picture = picture;
            Renderer.Draw(canvas, 360, 780);
        }
    }

    [Fact]
    public void A_drawing_that_fails_leaves_the_others_on_the_screen()
    {
        var broken = Picture.Painted(50, 50, canvas =>
        {
            canvas.Save();
            canvas.Translate(1000, 0);
            throw new InvalidDataException("broken");
        });
        Box(Color.White, 50, x: -100).Get<Image>()!.Picture = broken;
        Box(Color.White, 50, x: 100).Get<Image>()!.Picture = Picture.Painted(50, 50, canvas => canvas.Clear(Blue));

        Assert.Equal("ground blue", Colors(-100, 100));
        Assert.Equal("ground blue", Colors(-100, 100));
        Assert.Single(test.Failures);
    }
}
