using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// <summary>A strip of road at the lower edge, where a banner would be. Now and then somebody drives by; in between it keeps still, so that one can
/// think.</summary>
public sealed class HouseBanner : Component
{
    public const float Height = 116;
    const float Width = 900, Middle = 66, CarScale = 0.92f, Speed = 330, Gap = 14;
    const int Rest = 5000, BelowPopups = -6000;

    sealed class State { public HouseBanner? Shown; }

    /// <summary>Its own: who drives by here must not change what comes onto the board.</summary>
    readonly Random luck = new(Frame.Number);
    Node lane = null!;
    bool isLeaving;

    public static void Show(bool isShown)
    {
        var my = Run.Get<State>();
        if (isShown == (my.Shown != null)) return;
        my.Shown?.Leave();
        my.Shown = isShown ? Build().Get<HouseBanner>() : null;
        my.Shown?.Node.SetParent(Scene.Kept.Root, keepPlace: false);
    }

    public static Node Build()
    {
        var banner = new Node(nameof(HouseBanner)) { Pivot = Side.Bottom, Extent = new Vector2(0, Height) };
        (banner.AnchorMin, banner.AnchorMax, banner.Anchored) = (Side.LowerLeft, Side.LowerRight, new Vector2(0, -Height));
        banner.Add<Canvas>(canvas => canvas.Order = BelowPopups);
        var road = new Node("Road") { Extent = new Vector2(Width, Height) };
        road.Add<Image>(image => image.Picture = Picture.Painted(Width, Height, Paint));
        banner.Add<HouseBanner>(own => own.lane = road);
        var notice = Kit.Tag(LocalizationHelper.GetString("AD"), Tone.Dark, 22);
        return banner.Holds(road, notice.At(16 + notice.Node.Size.X / 2, Height / 2 - Middle, Side.Left));
    }

    protected override void WhenStarted() => ComeAsync().Forget();

    /// <summary>Not into the loading screen; and the home page sends it away before it is seen.</summary>
    async Task ComeAsync()
    {
        await Frame.Until(() => PageManager.CurrentPage != null);
        await Frame.Delay(100);
        if (isLeaving) return;
        _ = Slide(0);
        await DriveByAsync();
    }

    void Leave()
    {
        isLeaving = true;
        Slide(-Height).OnComplete(Node.Destroy);
    }

    Tween Slide(float y)
    {
        Tween.Kill(Node);
        return Node.MoveYTo(y, 0.3f, Ease.OutCubic).Named(Node);
    }

    async Task DriveByAsync()
    {
        while (true)
        {
            await Frame.Delay(Rest);
            if (!IsAlive) return;
            var cars = AnyCars();
            var way = Width + cars.Size.X;
            lane.Holds(cars.At(-way / 2, Height / 2 - Middle));
            await cars.MoveXTo(way / 2, way / Speed, Ease.Linear);
            cars.Destroy();
        }
    }

    Node AnyCars() => luck.Next(5) switch
    {
        0 => Behind(Kart(0.55f), Kart(0.55f), Kart(0.55f), Kart(1)),
        1 => Behind(Car("tank-truck"), Kart(0.55f)),
        2 => Behind(Car("box"), Car("tow-truck")),
        3 => Behind(Kart(1), Car("tyre")),
        _ => Behind(Kart(1)),
    };

    /// <summary>One behind the other, the last one first.</summary>
    static Node Behind(params Image[] cars)
    {
        var row = Kit.Box(cars.Sum(car => car.Node.Size.Y + Gap), 0);
        var x = 0f;
        foreach (var car in cars)
        {
            row.Holds(car.Turned(90).At(x + car.Node.Size.Y / 2, 0, Side.Left));
            x += car.Node.Size.Y + Gap;
        }
        return row;
    }

    Image Kart(float scale) => Kit.Kart((ColorIndex)luck.Next(5), CarScale * scale, Shade.High);
    static Image Car(string name) => Kit.Art(name, CarScale, Shade.High);

    /// <summary>Only kerb and road, which look the same in every theme.</summary>
    static void Paint(SKCanvas canvas)
    {
        const float kerb = 9, dash = 34, every = 90;
        var colors = GroundColors.Of(ThemeType.Normal);
        canvas.DrawColor(colors.Floor);
        using var paint = new SKPaint { IsAntialias = true };
        Strip(0, kerb, colors.Kerb);
        Strip(kerb, 6, colors.Wall);
        Strip(kerb + 6, 5, colors.WallLow.WithAlpha(70));
        Strip(Middle - 34, 68, colors.Cell);
        paint.Color = SKColors.White;
        for (var x = 20f; x < Width; x += every) canvas.DrawRoundRect(x, Middle - 3, dash, 6, 3, 3, paint);

        void Strip(float y, float height, SKColor color)
        {
            paint.Color = color;
            canvas.DrawRect(0, y, Width, height, paint);
        }
    }
}
