namespace Fennoway.Engine;

/// <summary>How one stretch of a text differs from the rest, as its tags say.</summary>
public readonly record struct TextPart(bool Bold, Color? Color, float Size, string? Link, string? Picture);
