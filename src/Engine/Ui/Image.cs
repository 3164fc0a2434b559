using SkiaSharp;

namespace Fennoway.Engine;

public enum FillWay { Right, Left, Up, Down, Clockwise, Anticlockwise }

/// A picture over the node's rectangle; without one, a plain colour.
public class Image : Graphic
{
    public Picture? Picture { get; set; }
    /// Falls to the lower right of the screen, also while the node turns.
    public Shadow? Shadow { get; set; }
    /// Left, top, right and bottom borders that keep their size when it is stretched.
    public (float Left, float Top, float Right, float Bottom)? Slices { get; set; }
    /// The share that is seen, from 0 to 1.
    public float Fill { get; set; } = 1;
    public FillWay FillWay { get; set; }

    /// Makes the node as large as the picture.
    public void FitToPicture() => Node.Size = Picture?.Size ?? Node.Size;

    protected internal override void Draw(SKCanvas canvas, float alpha) { }
}
