using System.Numerics;

namespace Fennoway.Game;

/// <summary>Keeps a sign left of a text, both centred together, whatever the text says.</summary>
public sealed class LeadingSign : Component
{
    public Label Label { get; set; } = null!;

    protected override void WhenEnabled() => LateInFrame();

    protected override void LateInFrame()
    {
        var label = Label.Node;
        var at = new Vector2(label.Anchored.X - Label.Measure().X / 2 - Label.Size * 0.75f, label.Anchored.Y);
        if (Node.Anchored != at) Node.Anchored = at;
    }
}
