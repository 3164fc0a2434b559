using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// Something that is seen on its node's rectangle.
public abstract partial class Graphic : Component
{
    public virtual Color Color { get; set; } = Color.White;
    /// Laid over the colour by the state of a control.
    public Color Tint { get; set; } = Color.White;
    /// Takes pointer events, also while it is invisible.
    public bool Catches { get; set; } = true;

    /// The canvas is in the node's space: (0, 0) at the rectangle's upper left, y down, one unit of the picture each.
    protected internal abstract void Draw(SKCanvas canvas, float alpha);

    /// Whether a point of the rectangle, from its lower left, belongs to it.
    protected internal virtual bool Hits(Vector2 point) => true;

    Tween? fading;

    /// On real time, so that a button also answers while the game stands still.
    public void FadeTint(Color to, float seconds)
    {
        fading?.Kill();
        if (seconds <= 0 || Tint == to) { Tint = to; return; }
        var from = Tint;
        fading = new Tween(seconds, null, t => Tint = Color.Between(from, to, t), Node).With(Ease.Linear).Unscaled();
    }
}
