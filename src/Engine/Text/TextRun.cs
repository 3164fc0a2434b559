using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Letters of one face, look and direction, shaped and ready to be drawn.</summary>
public sealed class TextRun
{
    public required int Start { get; init; }
    public required int End { get; init; }
    public required TextPart Part { get; init; }
    public required byte Level { get; init; }
    /// <summary>None for an inline picture.</summary>
    internal Face? Face { get; init; }
    public string? Font => Face?.Name;
    public Picture? Picture { get; init; }
    public float Width { get; set; }
    public ushort[] Glyphs { get; set; } = [];
    public SKPoint[] Places { get; set; } = [];
    /// <summary>For each glyph its width, and the first character that it writes.</summary>
    public (float Width, int Character)[] Steps { get; set; } = [];

    /// <summary>How far into the run the caret before that character stands.</summary>
    public float CaretAt(int index)
    {
        float before = 0;
        foreach (var (width, character) in Steps)
            if (character < index) before += width;
        return Level % 2 == 0 ? before : Width - before;
    }
}
