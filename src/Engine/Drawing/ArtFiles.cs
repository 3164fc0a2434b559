using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Fennoway.Engine;

/// <summary>The drawings under assets/art: SVG files with {values}. Their names are unique over all folders.</summary>
sealed partial class ArtFiles
{
    const int MostPictures = 1000;

    readonly Dictionary<string, string> texts = [];
    readonly Dictionary<string, Picture> pictures = [];
    Dictionary<string, string>? paths;

    /// <summary>The same key gives the same picture, as long as not too many others came between.</summary>
    public Picture Keep(string key, Func<Picture> make)
    {
        if (pictures.TryGetValue(key, out var known)) return known;
        if (pictures.Count >= MostPictures) pictures.Clear();
        return pictures[key] = make();
    }

    public bool Has(string name) => Paths.ContainsKey(name);

    /// <summary>The SVG with all its values filled in.</summary>
    public string Fill(string name, IReadOnlyDictionary<string, string> values)
    {
        var text = Text(name);
        // A value may name further values or drawings in turn.
        while (Value().IsMatch(text))
            text = Value().Replace(text, m => values.TryGetValue(m.Groups[1].Value, out var v) ? v
                : Has(m.Groups[1].Value) ? Text(m.Groups[1].Value)
                : throw new InvalidDataException($"{name}.svg needs a value for {m.Groups[1].Value}"));
        return Sum().Replace(text, m => Work(name, m.Groups[1].Value, values).ToString("0.###", CultureInfo.InvariantCulture));
    }

    /// <summary>Width and height as the first tag tells them.</summary>
    public static (float Width, float Height) SizeOf(string name, string svg)
    {
        var match = Size().Match(svg);
        if (!match.Success) throw new InvalidDataException($"{name}.svg tells no width and height");
        return (Number(match.Groups[1].Value), Number(match.Groups[2].Value));
    }

    Dictionary<string, string> Paths => paths ??=
        Directory.GetFiles(Resources.PathOf("art"), "*.svg", SearchOption.AllDirectories).ToDictionary(f => Path.GetFileNameWithoutExtension(f));

    string Text(string name)
    {
        if (texts.TryGetValue(name, out var text)) return text;
        if (!Paths.TryGetValue(name, out var path)) throw new FileNotFoundException($"There is no drawing named {name}");
        return texts[name] = File.ReadAllText(path, Encoding.UTF8).Trim();
    }

    /// <summary>"r*1.05+h*0.16": numbers and values, times and divided before plus and minus, no brackets.</summary>
    static double Work(string name, string sum, IReadOnlyDictionary<string, string> values)
    {
        double total = 0;
        foreach (Match term in Term().Matches(sum))
        {
            double product = 1;
            foreach (Match factor in Factor().Matches(term.Groups[2].Value))
            {
                var text = values.GetValueOrDefault(factor.Groups[2].Value, factor.Groups[2].Value);
                if (!float.TryParse(text, CultureInfo.InvariantCulture, out var number))
                    throw new InvalidDataException($"{name}.svg needs a number for {factor.Groups[2].Value}");
                product = factor.Groups[1].Value == "/" ? product / number : product * number;
            }
            total += term.Groups[1].Value == "-" ? -product : product;
        }
        return total;
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\{([\w-]+)\}")] private static partial Regex Value();
    [GeneratedRegex(@"\{=([^}]+)\}")] private static partial Regex Sum();
    [GeneratedRegex(@"([-+]?)([^-+]+)")] private static partial Regex Term();
    [GeneratedRegex(@"([*/]?)([^*/]+)")] private static partial Regex Factor();
    [GeneratedRegex(@"^<svg[^>]*\swidth=""([^""]+)""[^>]*\sheight=""([^""]+)""")] private static partial Regex Size();
}
