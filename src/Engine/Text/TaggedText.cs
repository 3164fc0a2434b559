using System.Globalization;
using System.Text;

namespace Fennoway.Engine;

/// <summary>A text without its tags, and what they said about each letter.</summary>
public sealed class TaggedText
{
    /// <summary>Stands in the text where a picture is.</summary>
    public const char PictureMark = '\uFFFC';

    static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = Color.Of("#FF0000"), ["green"] = Color.Of("#008000"), ["blue"] = Color.Of("#0000FF"), ["yellow"] = Color.Of("#FFEB04"),
        ["orange"] = Color.Of("#FF8000"), ["purple"] = Color.Of("#A020F0"), ["white"] = Color.White, ["black"] = Color.Black,
        ["lime"] = Color.Of("#00FF00"), ["cyan"] = Color.Of("#00FFFF"), ["grey"] = Color.Of("#808080"), ["gray"] = Color.Of("#808080")
    };

    readonly List<TextPart> parts = [];
    readonly Stack<(string Tag, TextPart Before)> open = new();

    public TaggedText(string source, float size, bool hasTags = true)
    {
        var text = new StringBuilder(source.Length);
        var now = new TextPart(false, null, size, null, null);
        for (var i = 0; i < source.Length; i++)
        {
            if (hasTags && source[i] == '<' && source.IndexOf('>', i) is var end && end > i && Read(source[(i + 1)..end], ref now, size))
            {
                if (now.Picture != null)
                {
                    Add(PictureMark, now);
                    now = now with { Picture = null };
                }
                i = end;
            }
            else if (source[i] != '\r') Add(source[i], now);
        }
        Text = text.ToString();

        void Add(char c, TextPart part)
        {
            text.Append(c);
            parts.Add(part);
        }
    }

    public string Text { get; }
    public TextPart this[int at] => parts[at];

    /// <summary>Whether it is a tag at all; anything else in angle brackets is text.</summary>
    bool Read(string tag, ref TextPart now, float size)
    {
        if (tag.StartsWith('/')) return Close(tag[1..], ref now);
        var split = tag.IndexOf('=');
        var (name, value) = split < 0 ? (tag, "") : (tag[..split], tag[(split + 1)..].Trim('"'));
        TextPart? next = name switch
        {
            "b" when split < 0 => now with { Bold = true },
            "color" when ColorOf(value) is { } color => now with { Color = color },
            "size" when SizeOf(value, size) is { } s => now with { Size = s },
            "link" => now with { Link = value },
            "picture" or "sprite" when value.Length > 0 => now with { Picture = value },
            _ => null
        };
        if (next is not { } found) return false;
        if (found.Picture == null) open.Push((name, now));
        now = found;
        return true;
    }

    /// <summary>Tags that were opened inside and left open end with it.</summary>
    bool Close(string name, ref TextPart now)
    {
        if (!open.Any(o => o.Tag == name)) return name is "b" or "color" or "size" or "link";
        while (open.Pop() is var (tag, before))
        {
            now = before;
            if (tag == name) break;
        }
        return true;
    }

    static Color? ColorOf(string value)
    {
        if (Names.TryGetValue(value, out var named)) return named;
        return value.Length is 7 or 9 && value[0] == '#' && value.AsSpan(1).IndexOfAnyExcept("0123456789abcdefABCDEF") < 0 ? Color.Of(value) : null;
    }

    /// <summary>In units, or a share of the label's: "80%".</summary>
    static float? SizeOf(string value, float whole)
    {
        var share = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || size <= 0) return null;
        return share ? whole * size / 100 : size;
    }
}
