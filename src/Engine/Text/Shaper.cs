using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Fennoway.Engine;

/// Chooses and places the glyphs of a run: joined Arabic, Thai marks above each other, kerning.
sealed class Shaper
{
    /// Fredoka draws letters nearer to spaces than reads well at the size of a sentence.
    static readonly Feature[] Even = [new Feature(Tag.Parse("kern"), 0)];

    readonly Buffer buffer = new();

    public void Shape(string text, TextRun run)
    {
        buffer.ClearContents();
        // The text around it tells how the first and last letters join.
        buffer.AddUtf16(text.AsSpan(), run.Start, run.End - run.Start);
        buffer.Direction = run.Level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.GuessSegmentProperties();
        run.Face!.Shaping.Shape(buffer, run.Level % 2 == 0 ? Even : []);

        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var unit = run.Part.Size * run.Face.Size / Face.Units;
        run.Glyphs = new ushort[infos.Length];
        run.Places = new SKPoint[infos.Length];
        run.Steps = new (float, int)[infos.Length];
        float x = 0;
        for (var i = 0; i < infos.Length; i++)
        {
            run.Glyphs[i] = (ushort)infos[i].Codepoint;
            run.Places[i] = new SKPoint(x + positions[i].XOffset * unit, -positions[i].YOffset * unit);
            run.Steps[i] = (positions[i].XAdvance * unit, (int)infos[i].Cluster);
            x += positions[i].XAdvance * unit;
        }
        run.Width = x;
    }
}
