namespace Fennoway.Game;

/// <summary>Fills from the left.</summary>
public sealed class ProgressBar : Component
{
    float share;

    public Node Filled { get; set; } = null!;
    public Label Label { get; set; } = null!;
    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>From 0 to 1. Also the emptiest bar shows a round beginning.</summary>
    public float Share
    {
        get => share;
        set
        {
            share = Math.Clamp(value, 0, 1);
            var room = Node.Size - new System.Numerics.Vector2(8);
            Filled.Extent = room with { X = Math.Max(room.Y, room.X * share) };
        }
    }
}
