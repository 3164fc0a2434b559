namespace Fennoway.Engine;

/// How a text looks: a named record, so that many labels change their looks at once.
public sealed record TextStyle
{
    /// "Bold" or "Plain": the two weights of the game's face. Other scripts fall back by themselves.
    public string Face { get; init; } = "Bold";
    public Color Color { get; init; } = Color.White;
    /// The outline's colour; none has no outline. Its width is a share of the size.
    public Color? Outline { get; init; }
    public float OutlineWidth { get; init; } = 0.18f;
    public Shadow? Shadow { get; init; }
    public float LineHeight { get; init; } = 1.2f;
}
