using System.Numerics;
using SkiaSharp;

namespace Fennoway.Tests.Engine;

/// <summary>The window's canvas, of which a frame draws only what has changed.</summary>
public sealed class ChangesTests : IDisposable
{
    readonly TestHost test = new();
    readonly SKSurface window = SKSurface.Create(new SKImageInfo(360, 780)), other = SKSurface.Create(new SKImageInfo(360, 780));
    readonly Node group, below, above, text, sparks;

    public ChangesTests()
    {
        Screen.Resize(360, 780);
        Renderer.Canvas = window.Canvas;
        group = new Node("group", test.Root) { Size = new Vector2(300) };
        below = Box("below", new Color(1, 0, 0), 0);
        above = Box("above", new Color(0, 0, 1), 60);
        text = new Node("text", test.Root) { Size = new Vector2(300, 100), Anchored = new Vector2(0, 300) };
        text.Add<Label>(label => label.Text = "250");
        sparks = new Node("sparks", test.Root) { Anchored = new Vector2(0, -300) };
        sparks.Add<Particles>(p => (p.Pictures, p.AtOnce, p.Speed, p.PlaysAtOnce) = ([Picture.Art("coin")], 5, 300, false));
        test.Steps(10);
    }

    public void Dispose()
    {
        test.Dispose();
        window.Dispose();
        other.Dispose();
    }

    Node Box(string name, Color color, float x)
    {
        var node = new Node(name, group) { Size = new Vector2(100), Anchored = new Vector2(x, x / 2) };
        node.Add<Image>(image => image.Color = color);
        return node;
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("moves")]
    [InlineData("turns")]
    [InlineData("goes")]
    [InlineData("ends")]
    [InlineData("comes to the front")]
    [InlineData("takes another colour")]
    [InlineData("fades with its group")]
    [InlineData("is masked")]
    [InlineData("says something else")]
    [InlineData("flies")]
    [InlineData("fills")]
    [InlineData("loses its picture on the way")]
    public void What_is_drawn_in_part_looks_like_the_whole(string change)
    {
        for (var frame = 0; frame < 4; frame++)
        {
            Change(change, frame);
            test.Step();
        }
        // After a still frame two are left out.
        test.Steps(2);
        Assert.Empty(test.Failures);
        var seen = Pixels(window);
        Renderer.Draw(other.Canvas, 360, 780);
        // Where an edge is smoothed, a trace may differ.
        Assert.InRange(seen.Zip(Pixels(other), (a, b) => Math.Abs(a - b)).Max(), 0, 12);
    }

    void Change(string what, int frame)
    {
        switch (what)
        {
            case "loses its picture on the way":
                below.Get<Image>()!.Picture = frame == 0 ? Picture.Art("coin") : null;
                below.Anchored += new Vector2(20, 0);
                break;
            case "moves": above.Anchored += new Vector2(-37, 12.3f); break;
            case "turns": below.LocalAngles += new Vector3(0, 0, 20); break;
            case "goes": above.Active = frame % 2 == 1; break;
            case "ends" when frame == 1: above.Destroy(); break;
            case "comes to the front" when frame == 2: below.ToFront(); break;
            case "takes another colour": below.Get<Image>()!.Color = new Color(0, 0.2f * frame, 0); break;
            case "fades with its group": (group.Get<Group>() ?? group.Add<Group>()).Alpha = 0.8f - frame * 0.1f; break;
            case "is masked": (group.Get<Mask>() ?? group.Add<Mask>()).Radius = frame * 20; break;
            case "says something else": text.Get<Label>()!.Text = new string('7', 4 - frame); break;
            case "fills": below.Get<Image>()!.Fill = 0.25f * frame + 0.15f; break;
            case "flies" when frame == 0: sparks.Get<Particles>()!.Play(); break;
        }
    }

    [Fact]
    public void What_rests_is_not_drawn_again()
    {
        window.Canvas.Clear(SKColors.Lime);
        above.Anchored += new Vector2(10, 0);
        test.Steps(2);
        using var picture = SKBitmap.FromImage(window.Snapshot());
        Assert.NotEqual(SKColors.Lime, picture.GetPixel(180, 390));
        Assert.Equal(SKColors.Lime, picture.GetPixel(180, 240));
    }

    [Theory]
    [InlineData(0.2f, false, 2)]
    [InlineData(1, false, 4)]
    [InlineData(2.2f, false, 6)]
    [InlineData(20, false, 12)]
    [InlineData(1, true, 12)]
    public void What_is_small_and_slow_is_drawn_seldom_unless_it_is_touched(float way, bool isTouched, int expected)
    {
        var drawn = 0;
        if (isTouched) InputQueue.PointerMove(0, Vector2.Zero);
        for (var frame = -3; frame < 12; frame++)
        {
            above.Anchored += new Vector2(way, 0);
            test.Step();
            if (frame >= 0 && !Renderer.Changed.IsEmpty) drawn++;
        }
        Assert.Equal(expected, drawn);
    }

    [Fact]
    public void A_canvas_that_keeps_nothing_is_drawn_as_a_whole_or_left_out()
    {
        using var pixels = new SKBitmap(360, 780);
        using var card = new SKCanvas(pixels);
        Renderer.Canvas = card;
        test.Steps(3);
        var left = new List<int>();
        for (var frame = 0; frame < 6; frame++)
        {
            card.Clear(SKColors.Lime);
            above.Anchored += new Vector2(0.5f, 0);
            test.Step();
            left.Add(pixels.Pixels.Count(pixel => pixel == SKColors.Lime));
        }
        Assert.Equal([0, 360 * 780], left.Distinct().Order());
        Assert.Equal(2, left.Count(pixels => pixels == 0));
    }

    [Fact]
    public void Beside_the_picture_its_colours_go_on_into_the_dark()
    {
        using var wide = SKSurface.Create(new SKImageInfo(1000, 520));
        Screen.Resize(1000, 520);
        Renderer.Canvas = wide.Canvas;
        // A part of a pixel lies beyond the edge, where the cover would let it shine through.
        var ground = Box("ground", Color.White, 0);
        ground.Size = new Vector2(2000);
        var cover = Box("cover", Color.White, 0);
        cover.Size = Screen.Size;
        var colors = new[] { new Color(1, 0, 0), new Color(0, 0.8f, 0) }.Select(color =>
        {
            cover.Get<Image>()!.Color = color;
            test.Steps(5);
            using var picture = SKBitmap.FromImage(wide.Snapshot());
            var edge = (int)MathF.Ceiling(Screen.Corner.X);
            return new[] { edge, edge - 1, edge / 2, 0 }.Select(x => picture.GetPixel(x, 250)).ToArray();
        }).ToArray();
        Assert.Equal([255, 204], [colors[0][0].Red, colors[1][0].Green]);
        Assert.Equal([true, true], [Falls(colors[0].Select(c => c.Red)), Falls(colors[1].Select(c => c.Green))]);

        static bool Falls(IEnumerable<byte> light) => light.Zip(light.Skip(1), (a, b) => a > b).All(darker => darker);
    }

    static byte[] Pixels(SKSurface of)
    {
        using var pixels = of.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
