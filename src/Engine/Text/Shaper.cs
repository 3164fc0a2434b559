using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Fennoway.Engine;

/// <summary>Chooses and places the glyphs of a run: joined Arabic, Thai marks above each other, kerning.</summary>
sealed class Shaper
{
    /// <summary>Fredoka draws letters nearer to spaces than reads well at the size of a sentence.</summary>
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
        var (glyphs, places, steps) = (new ushort[infos.Length], new SKPoint[infos.Length], new (float, int)[infos.Length]);
        var (count, x) = (0, 0f);
        for (var i = 0; i < infos.Length; i++)
        {
            // A mark that the font lacks is left out: beside its letter it would be an empty box.
            if (infos[i].Codepoint == 0 && i > 0 && infos[i].Cluster == infos[i - 1].Cluster) continue;
            glyphs[count] = (ushort)infos[i].Codepoint;
            places[count] = new SKPoint(x + positions[i].XOffset * unit, -positions[i].YOffset * unit);
            steps[count++] = (positions[i].XAdvance * unit, (int)infos[i].Cluster);
            x += positions[i].XAdvance * unit;
        }
        (run.Glyphs, run.Places, run.Steps) = count == infos.Length ? (glyphs, places, steps) : (glyphs[..count], places[..count], steps[..count]);
        run.Width = x;
    }
}
