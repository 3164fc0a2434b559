using System.Numerics;

namespace Fennoway.Game;

/// <summary>The panel of a popup. It can close up when less stands on it.</summary>
public sealed class PopupPanel : Component
{
    const float BarAbove = 40, Corner = 60;

    public Image Ground { get; set; } = null!;

    /// <summary>Its upper edge, from the middle of the screen.</summary>
    public float Top
    {
        get => Node.Parent!.Anchored.Y + Height / 2;
        set => Node.Parent!.Anchored = new Vector2(0, value - Height / 2);
    }

    /// <summary>From the upper edge of the title bar. The panel stays in the middle.</summary>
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
