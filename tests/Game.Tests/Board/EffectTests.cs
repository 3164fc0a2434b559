using System.Numerics;
using Pages;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class EffectTests
{
    static T Running<T>(TestApp app, Action<T> set) where T : Component, new()
    {
        var surface = new Node("Surface", app.Root);
        surface.Add<Pattern>();
        return surface.Add(set);
    }

    static Vector2 Offset(Component of) => of.Node.Get<Pattern>()!.Material.OffsetOf(Pattern.Texture);

    [Theory]
    [InlineData(0, 1, 1, 1.01f, "up to its end")]
    [InlineData(1, 0, 1, -0.01f, "down when it ends lower")]
    [InlineData(0, 1, 0, 0, "not at all without speed")]
    public void A_glint_runs(float start, float end, float speed, float stops, string because)
    {
        using var app = new TestApp();
        var glint = Running<UVStreamController02>(app, glint =>
            (glint.xoffsetStart, glint.xoffsetEnd, glint.xSpeedDefault, glint.ySpeedDefault) = (start, end, speed, 0));
        app.Steps(90);
        Assert.True(MathF.Abs(Offset(glint).X - stops) < 0.02f, $"{because}: {Offset(glint)}");
        app.Steps(60);
        Assert.True(speed == 0 || Math.Abs(Offset(glint).X - stops) > 0.1f, $"{because}, and again after a rest");
    }

    [Fact]
    public void An_endless_pattern_wraps_to_where_it_came_from()
    {
        using var app = new TestApp();
        var stream = Running<UVStreamMain>(app, stream => (stream.XSpeed, stream.YSpeed, stream.interval) = (-1, -0.5f, 0));
        app.Until(() => stream.XOffset < -0.9f);
        app.Until(() => stream.XOffset > -0.2f, seconds: 0.5);
        Assert.InRange(stream.YOffset, 0, 1);
    }

    [Fact]
    public void Waves_set_off_one_after_another_and_again()
    {
        using var app = new TestApp();
        var (from, to) = (new Node("From", app.Root) { LocalPosition = new Vector3(100, 0, 0) }, new Node("To", app.Root));
        var waves = Enumerable.Range(0, 3).Select(_ => new Node("Wave", from).Add<WaveEffect>(wave => (wave.startPoint, wave.endPoint) = (from, to))).ToArray();
        new Node("Waves", app.Root).Add<WaveEffector>(effector => (effector.waves, effector.duration, effector.interval) = (waves, 2, 1));

        app.Steps(90);
        Assert.Equal([true, true, false], waves.Select(wave => wave.Node.Position.X < 99));
        app.Steps(60);
        Assert.Equal([0, 1, 1], waves.Select(wave => wave.Node.Position.X > 0.1f ? 1 : 0));
        app.Steps(60);
        Assert.Equal([1, 0, 1], waves.Select(wave => wave.Node.Position.X > 0.1f ? 1 : 0));
    }

    [Fact]
    public void Karts_that_may_leave_hop_now_and_then_two_at_once_at_the_most()
    {
        using var game = TestGame.Playing("""
            r b g b r
            r b g y y
            """);
        game.Tap("00");
        game.Steps(60);
        var hopped = new HashSet<string>();
        for (var frame = 0; frame < 60 * 20; frame++)
        {
            game.Step();
            var inTheAir = game.View.Node.AllBelow<NormalPieceView>().Where(IsInTheAir).ToArray();
            Assert.InRange(inTheAir.Length, 0, 2);
            foreach (var kart in inTheAir) hopped.Add(kart.TileView?.Node.Name ?? "in the row");
        }
        Assert.Equal(["TileView(0,1)", "TileView(1,0)", "TileView(2,0)", "TileView(3,0)", "TileView(4,0)"], hopped.Order());
    }

    static bool IsInTheAir(NormalPieceView kart) => kart.Node.AllBelow<Image>().Any(look => look.Node.Name == "Active" && look.Node.LocalScale.X > 1);

    [Fact]
    public void Things_fall_while_the_page_is_shown()
    {
        using var app = new TestApp();
        var page = FallEffect.Build(720, 1560);
        page.Get<FallEffect>()!.minInterval = page.Get<FallEffect>()!.maxInterval = 2;
        app.Root.Holds(page);
        (page.Active, page.Active) = (false, true);
        app.Steps(60 * 5);
        Assert.Equal(3, page.AllBelow<FallGem>().Count);

        page.Active = false;
        app.Steps(60 * 40);
        Assert.Empty(page.AllBelow<FallGem>(withInactive: true));
    }
}
