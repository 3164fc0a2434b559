using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>The fonts that come with the game, and which of them writes a letter.</summary>
sealed class Faces : IDisposable
{
    /// <summary>Letters from one to another are looked for in this file; {0} is its weight for plain and for bold text.</summary>
    readonly record struct Source(string File, int From, int To, int Plain = 600, int Bold = 700, float Size = 1, bool Thickened = false);

    const string Arabic = "baloo-bhaijaan-2-arabic-{0}-normal", Korean = "jua-korean-400-normal", EmojiFile = "noto-emoji-emoji-700-normal";

    // The first that has the letter writes it. No file is read before one of its letters is needed.
    static readonly Source[] Sources =
    [
        new("fredoka-latin-{0}-normal", 0x20, 0x2BFF),
        new("fredoka-latin-ext-{0}-normal", 0xA0, 0x2BFF),
        new("baloo-bhaijaan-2-latin-ext-{0}-normal", 0xA0, 0x2BFF, Size: 1.08f),
        new("baloo-bhaijaan-2-vietnamese-{0}-normal", 0xA0, 0x20BF, Size: 1.08f),
        new("fredoka-hebrew-{0}-normal", 0x590, 0x5FF),
        new("m-plus-rounded-1c-cyrillic-700-normal", 0x400, 0x52F),
        new("m-plus-rounded-1c-greek-700-normal", 0x370, 0x3FF),
        new(Arabic, 0x600, 0x6FF, Size: 1.12f),
        new(Arabic, 0x750, 0x8FF, Size: 1.12f),
        new(Arabic, 0xFB50, 0xFEFC, Size: 1.12f),
        new("baloo-2-devanagari-{0}-normal", 0x900, 0x97F, Size: 1.08f),
        new("mitr-thai-{0}-normal", 0xE00, 0xE7F, Plain: 500, Bold: 600),
        new(Korean, 0x1100, 0x11FF, Size: 1.04f),
        new(Korean, 0x3130, 0x318F, Size: 1.04f),
        new(Korean, 0xAC00, 0xD7A3, Size: 1.04f),
        new(EmojiFile, 0x1F000, 0x1FBFF),
    ];

    static readonly Source
        Japanese = new("m-plus-rounded-1c-japanese-700-normal", 0x80, 0x10FFFF),
        Simplified = new("zcool-kuaile-chinese-simplified-400-normal", 0x80, 0x10FFFF, Size: 1.04f, Thickened: true),
        Traditional = new("noto-sans-tc-chinese-traditional-700-normal", 0x80, 0x10FFFF),
        Emoji = new(EmojiFile, 0x80, 0x10FFFF);

    // The same sign is drawn as the language of the text draws it, the others help out.
    static readonly Dictionary<Signs, Source[]> SignSources = new()
    {
        [Signs.Simplified] = [Simplified, Traditional, Japanese, Emoji],
        [Signs.Traditional] = [Traditional, Simplified, Japanese, Emoji],
        [Signs.Japanese] = [Japanese, Traditional, Simplified, Emoji]
    };

    readonly Dictionary<string, Face> faces = [];
    readonly Dictionary<(int, bool, Signs), Face> found = [];

    float capHeight;

    public int Count => faces.Count;

    public Face First(bool bold) => Load(Sources[0], bold);

    /// <summary>Of the capitals of the first face, as a share of the size.</summary>
    public float CapHeight
    {
        get
        {
            if (capHeight > 0) return capHeight;
            using var font = new SKFont(First(bold: true).Typeface, 100);
            return capHeight = font.Metrics.CapHeight / 100;
        }
    }

    public Face Of(Rune letter, bool bold, Signs signs)
    {
        var key = (letter.Value, bold, signs);
        return found.TryGetValue(key, out var face) ? face : found[key] = Find(letter.Value, bold, signs);
    }

    /// <summary>Which language's signs a text is written in.</summary>
    public Signs SignsOf(string text)
    {
        // Nothing has to be read for Korean and emoji.
        if (text.All(c => c is < '\u2E80' or >= '\uAC00' and <= '\uDFFF')) return Signs.Simplified;
        if (text.Any(c => Letters.IsKana(c)) || Device.Info.Language == "Japanese") return Signs.Japanese;
        if (Device.Info.Language == "ChineseTraditional") return Signs.Traditional;
        var simplified = Load(Simplified, true);
        return text.Any(c => c is >= '\u4E00' and <= '\u9FFF' && !simplified.Has(c)) ? Signs.Traditional : Signs.Simplified;
    }

    Face Find(int letter, bool bold, Signs signs)
    {
        foreach (var source in SourcesOf(letter, signs))
            if (Load(source, bold) is var face && face.Has(letter)) return face;
        return First(bold);
    }

    static IEnumerable<Source> SourcesOf(int letter, Signs signs) =>
        Sources.Where(source => letter >= source.From && letter <= source.To).Concat(letter > 0x80 ? SignSources[signs] : []);

    Face Load(Source source, bool bold)
    {
        var name = NameOf(source, bold);
        return faces.TryGetValue(name, out var face) ? face : faces[name] = Open(source, name);
    }

    static string NameOf(Source source, bool bold) => string.Format(CultureInfo.InvariantCulture, source.File, bold ? source.Bold : source.Plain);
    static Face Open(Source source, string name) => new(Resources.PathOf($"fonts/{name}.woff"), source.Size, source.Thickened);

    /// <summary>What writes a text in bold letters, read beside the frames.</summary>
    public async Task ReadAsync(string text)
    {
        if (text.All(c => c < 0x80)) return;
        var signs = text.Any(c => Letters.IsKana(c)) ? Signs.Japanese : Signs.Simplified;
        foreach (var letter in text.EnumerateRunes())
        {
            // Marks are written by whatever writes their letter.
            var isMark = letter.IsBmp && Letters.IsMark((char)letter.Value);
            if (isMark || found.ContainsKey((letter.Value, true, signs))) continue;
            found[(letter.Value, true, signs)] = await FindAsync(letter.Value, signs);
        }
    }

    async Task<Face> FindAsync(int letter, Signs signs)
    {
        foreach (var source in SourcesOf(letter, signs))
            if (await ReadAsync(source) is var face && face.Has(letter)) return face;
        return First(bold: true);
    }

    async Task<Face> ReadAsync(Source source)
    {
        var name = NameOf(source, bold: true);
        if (faces.TryGetValue(name, out var known)) return known;
        var read = await Frame.Join(Task.Run(() =>
        {
            var face = Open(source, name);
            face.Has(' '); // it is unpacked only now
            return face;
        }));
        if (faces.TryAdd(name, read)) return read;
        read.Dispose();
        return faces[name];
    }

    public void Dispose()
    {
        foreach (var face in faces.Values) face.Dispose();
        faces.Clear();
        found.Clear();
    }
}
