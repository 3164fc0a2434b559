using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Something that is seen on its node's rectangle.</summary>
public abstract partial class Graphic : Component
{
    public virtual Color Color { get; set; } = Color.White;
    /// <summary>Laid over the colour by the state of a control.</summary>
    public Color Tint { get; set; } = Color.White;
    /// <summary>Takes pointer events, also while it is invisible.</summary>
    public bool Catches { get; set; } = true;

    /// <summary>The canvas is in the node's space: (0, 0) at the rectangle's upper left, y down, one unit of the picture each.</summary>
    protected internal abstract void Draw(SKCanvas canvas, float alpha);

    /// <summary>Whether a point of the rectangle, from its lower left, belongs to it.</summary>
    protected internal virtual bool Hits(Vector2 point) => true;

    Tween? fading;

    /// <summary>On real time, so that a button also answers while the game stands still.</summary>
    public void FadeTint(Color to, float seconds)
    {
        fading?.Kill();
        if (seconds <= 0 || Tint == to) { Tint = to; return; }
        var from = Tint;
        fading = new Tween(seconds, null, t => Tint = Color.Between(from, to, t), Node).With(Ease.Linear).Unscaled();
    }
}
