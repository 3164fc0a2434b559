using System.Numerics;
using SkiaSharp;

namespace KestromModule.Ombrel;

/// <summary>Closes the old page in a shrinking circle and opens the new one in a growing one. Nothing uses it yet.</summary>
public sealed class SpotlightTransition(float duration = 1) : IPageTransition
{
    const int AbovePopups = 1000, CircleRadius = 300;

    Node? _canvas;
    Node _maskImage = null!;
    /// <summary>The hole when all is seen, and when nothing is.</summary>
    Vector2 _inSizeDelta = new(1300);
    readonly Vector2 _outSizeDelta = Vector2.Zero;

    float Duration { get; } = duration;

    public Task TransitionOut(IPageHandler outPage) => ResizeAsync(isOpening: false);
    public Task TransitionIn(IPageHandler page) => ResizeAsync(isOpening: true);

    async Task ResizeAsync(bool isOpening)
    {
        if (_canvas.OrNull() == null) _canvas = Build();
        var canvas = _canvas!;
        var (from, to) = isOpening ? (_outSizeDelta, _inSizeDelta) : (_inSizeDelta, _outSizeDelta);
        _maskImage.Size = from;
        canvas.Active = true;
        await _maskImage.SizeTo(to, Duration / 2, isOpening ? Ease.InQuad : Ease.OutQuad).OnComplete(() => canvas.Active = false);
    }

    Node Build()
    {
        var canvas = new Node("[SpotlightTransition]", Scene.Current.Root) { Active = false }.Fill();
        canvas.Add<Canvas>(own => own.Order = AbovePopups);
        _inSizeDelta = new Vector2(MathF.Max(canvas.Size.X, canvas.Size.Y) * 1.2f);
        _maskImage = new Node("Mask", canvas);
        _maskImage.Add<Mask>(mask => mask.Shape = Circle);
        new Node("MaskBg", _maskImage) { Size = new Vector2(3000) }.Add<CutoutMaskUI>(image => image.Color = Color.Black);
        return canvas;
    }

    static readonly Picture Circle = Picture.Painted(CircleRadius * 2, CircleRadius * 2, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(CircleRadius, CircleRadius, CircleRadius, paint);
    });
}
