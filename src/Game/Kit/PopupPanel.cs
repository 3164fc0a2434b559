using System.Numerics;

namespace Fennoway.Game;

/// The panel of a popup. It can close up when less stands on it.
public sealed class PopupPanel : Component
{
    const float BarAbove = 40, Corner = 60;

    public Image Ground { get; set; } = null!;

    /// From the upper edge of the title bar. The panel stays in the middle.
    public float Height
    {
        get => Node.Extent.Y;
        set
        {
            if (value == Height) return;
            Node.Extent = Node.Extent with { Y = value };
            Ground.Node.Extent = Ground.Node.Extent with { Y = value - BarAbove };
            Ground.Slices = (Corner, Corner, Corner, Corner);
        }
    }
}
