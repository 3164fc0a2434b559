using SkiaSharp;

/// <summary>Sends waves off one after another, without end.</summary>
public sealed class WaveEffector : Component
{
    public WaveEffect[] waves = [];
    /// <summary>Seconds that one travels, and between the starts of two.</summary>
    public float duration, interval;
    /// <summary>Seconds that the first has been on its way when it is first seen.</summary>
    public float headStart;

    static readonly Picture Shade = Picture.Painted(460, 270, canvas =>
    {
        using var cloud = new SKPathBuilder();
        foreach (var (x, y, radius) in new[] { (130, 152, 62), (216, 116, 72), (318, 144, 68), (228, 176, 58) }) cloud.AddCircle(x, y, radius);
        using var outline = cloud.Detach();
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 20);
        using var paint = new SKPaint { Color = SKColor.Parse("#24407A").WithAlpha(34), MaskFilter = soft };
        canvas.DrawPath(outline, paint);
    }, sharpest: 0.1f);

    /// <summary>The shadow of one cloud after another, from the right of a land of that width to its left.</summary>
    public static Node BuildShade(float width, float seconds, float headStart)
    {
        var way = (width + Shade.Size.X) / 2;
        var (from, to) = (Kit.Box(0, 0).At(way, 0), Kit.Box(0, 0).At(-way, 0));
        var shade = Kit.Box(0, 0).Add<Image>(image => (image.Picture, image.Catches) = (Shade, false));
        shade.FitToPicture();
        from.Holds(shade);
        var wave = shade.Node.Add<WaveEffect>(wave => (wave.startPoint, wave.endPoint) = (from, to));
        var sky = Kit.Box(0, 0, from, to);
        sky.Add<WaveEffector>(effector => (effector.waves, effector.duration, effector.interval, effector.headStart) = ([wave], seconds, seconds, headStart));
        return sky;
    }

    protected override void WhenStarted()
    {
        for (var i = 0; i < waves.Length; i++) waves[i].StartEffect(duration, interval * i - headStart, interval * waves.Length - duration);
    }
}
