namespace Fennoway.Game;

/// <summary>A drawing with a text on it.</summary>
public sealed class Plaque : Component
{
    public Image Ground { get; set; } = null!;
    public Label Label { get; set; } = null!;
    public string Text { get => Label.Text; set => Label.Text = value; }
}
