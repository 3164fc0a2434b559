namespace Fennoway.Engine;

/// <summary>How a text looks: a named record, so that many labels change their looks at once.</summary>
public sealed record TextStyle
{
    /// <summary>"Bold" or "Plain": the two weights of the game's face. Other scripts fall back by themselves.</summary>
    public string Face { get; init; } = "Bold";
    public Color Color { get; init; } = Color.White;
    /// <summary>The outline's colour; none has no outline. Its width is a share of the size.</summary>
    public Color? Outline { get; init; }
    public float OutlineWidth { get; init; } = 0.18f;
    public Shadow? Shadow { get; init; }
    public float LineHeight { get; init; } = 1.2f;
}
