using System.Numerics;
using System.Text;

namespace Fennoway.Engine;

/// <summary>A text in lines. x counts from where it is aligned to, y from the top of the first line.</summary>
public sealed class TextLayout
{
    public readonly record struct Line(int Start, float Width, float Height, float Top, List<TextRun> Runs);

    readonly TaggedText tagged;
    readonly TextStyle style;
    readonly Signs signs;
    readonly HashSet<int>? words;
    readonly List<Line> lines = [];

    /// <summary>Room is the width to wrap at; none keeps each line whole.</summary>
    public TextLayout(TaggedText text, TextStyle style, float size, float? room)
    {
        (tagged, this.style) = (text, style);
        signs = Run.Get<Faces>().SignsOf(Text);
        words = room == null ? null : WordBreaks.Of(Text);
        for (var start = 0; start <= Text.Length;)
        {
            var end = Text.IndexOf('\n', start);
            if (end < 0) end = Text.Length;
            Paragraph(start, end, room ?? float.MaxValue, size);
            start = end + 1;
        }
        Size = new Vector2(lines.Max(l => l.Width), lines.Sum(l => l.Height));
    }

    public Vector2 Size { get; }
    /// <summary>A word was wider than the room.</summary>
    public bool HasCutWords { get; private set; }
    public IReadOnlyList<Line> Lines => lines;
    string Text => tagged.Text;

    void Paragraph(int start, int end, float room, float size)
    {
        var levels = Directions.Levels(Text[start..end]);
        var first = start;
        byte Level(int at) => levels?[at - first] ?? 0;
        while (true)
        {
            var stop = Fit(start, end, room, Level);
            var trimmed = stop;
            // Spaces at the very end stay: a player may be typing on.
            while (stop < end && trimmed > start && Letters.IsSpace(Text[trimmed - 1])) trimmed--;
            AddLine(start, Runs(start, trimmed, Level), size);
            start = stop;
            if (start >= end) return;
        }
    }

    /// <summary>Where the line that begins there ends.</summary>
    int Fit(int start, int end, float room, Func<int, byte> level)
    {
        if (room == float.MaxValue || start == end) return end;
        float width = 0;
        for (var at = start; at < end;)
        {
            var next = at + 1;
            while (next < end && !Letters.CanBreakBefore(Text, next, words)) next++;
            var word = next;
            while (word > at && Letters.IsSpace(Text[word - 1])) word--;
            var spaceless = Width(at, word, level);
            if (width + spaceless > room + 0.01f) return at > start ? at : FitLetters(start, next, room, level);
            width += word == next ? spaceless : Width(at, next, level);
            at = next;
        }
        return end;
    }

    /// <summary>A word wider than the room is cut between letters.</summary>
    int FitLetters(int start, int end, float room, Func<int, byte> level)
    {
        var last = start;
        for (var at = start + 1; at <= end; at++)
        {
            if (at < end && (char.IsLowSurrogate(Text[at]) || Letters.IsMark(Text[at]))) continue;
            if (last > start && Width(start, at, level) > room)
            {
                HasCutWords = true;
                return last;
            }
            last = at;
        }
        return end;
    }

    float Width(int start, int end, Func<int, byte> level) => Runs(start, end, level).Sum(r => r.Width);

    /// <summary>Splits by direction, face and look, and shapes each.</summary>
    List<TextRun> Runs(int start, int end, Func<int, byte> level)
    {
        var runs = new List<TextRun>();
        var faces = Run.Get<Faces>();
        for (var at = start; at < end;)
        {
            var (part, way) = (tagged[at], level(at));
            if (Text[at] == TaggedText.PictureMark && part.Picture != null)
            {
                var picture = Picture.HasArt(part.Picture) ? Picture.Art(part.Picture) : null;
                var width = picture == null ? 0 : picture.Size.X / picture.Size.Y * part.Size * 1.1f;
                runs.Add(new TextRun { Start = at, End = ++at, Part = part, Level = way, Picture = picture, Width = width });
                continue;
            }
            Face? face = null;
            var next = at;
            while (next < end && tagged[next] == part && level(next) == way && Text[next] != TaggedText.PictureMark)
            {
                var wanted = FaceAt(next, part, faces, face);
                if (face != null && wanted != face) break;
                face = wanted;
                next += char.IsHighSurrogate(Text[next]) && next + 1 < end ? 2 : 1;
            }
            var run = new TextRun { Start = at, End = next, Part = part, Level = way, Face = face };
            Run.Get<Shaper>().Shape(Text, run);
            runs.Add(run);
            at = next;
        }
        return runs;
    }

    Face FaceAt(int at, TextPart part, Faces faces, Face? last)
    {
        // Marks and spaces stay with the letter before them, at the beginning with the one after.
        if (last != null && (Letters.IsMark(Text[at]) || Letters.IsSpace(Text[at]) && last.Has(Text[at]))) return last;
        while (last == null && at + 1 < Text.Length && Letters.IsSpace(Text[at])) at++;
        return Rune.TryGetRuneAt(Text, at, out var letter)
            ? faces.Of(letter, part.Bold || style.Face == "Bold", signs)
            : faces.First(bold: true);
    }

    void AddLine(int start, List<TextRun> runs, float size)
    {
        var height = runs.Count == 0 ? size : runs.Max(r => r.Part.Size);
        var top = lines.Count == 0 ? 0 : lines[^1].Top + lines[^1].Height;
        lines.Add(new Line(start, runs.Sum(r => r.Width), height * style.LineHeight, top, InOrderOfSight(runs)));
    }

    /// <summary>From left to right, as the reader's eye finds them.</summary>
    static List<TextRun> InOrderOfSight(List<TextRun> runs)
    {
        for (var level = runs.Count == 0 ? 0 : runs.Max(r => r.Level); level > 0; level--)
            for (var i = 0; i < runs.Count; i++)
            {
                var end = i;
                while (end < runs.Count && runs[end].Level >= level) end++;
                if (end > i + 1) runs.Reverse(i, end - i);
                i = end;
            }
        return runs;
    }
}
