using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Makes its node as large as what it holds.</summary>
public sealed class Fitter : LayoutRule
{
    public bool FitsWidth { get; set; } = true;
    public bool FitsHeight { get; set; } = true;

    internal override bool Apply()
    {
        var (size, wanted) = (Node.Size, Layout.Wanted(Node));
        return Resize(Node, new Vector2(FitsWidth ? wanted.X : size.X, FitsHeight ? wanted.Y : size.Y));
    }
}
