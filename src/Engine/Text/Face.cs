using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>One font file: its letters for the drawing library, and its rules of joining for the shaper.</summary>
sealed class Face : IDisposable
{
    /// <summary>Units of the shaper for the size of the font.</summary>
    public const int Units = 4096;

    // Asks for its tables when a letter first needs them.
    readonly HarfBuzzSharp.Face tables;

    public Face(string file, float size, bool isThickened)
    {
        Name = Path.GetFileNameWithoutExtension(file);
        Typeface = SKTypeface.FromFile(file) ?? throw new FileNotFoundException($"The font {Name} cannot be read", file);
        (Size, IsThickened) = (size, isThickened);
        // Table by table, because the files are packed and only the drawing library unpacks them.
        tables = new HarfBuzzSharp.Face((_, tag) => Table(tag));
        Shaping = new Font(tables);
        Shaping.SetFunctionsOpenType();
        Shaping.SetScale(Units, Units);
    }

    public string Name { get; }
    public SKTypeface Typeface { get; }
    public Font Shaping { get; }
    /// <summary>Brings faces that are drawn larger or smaller to the look of the first.</summary>
    public float Size { get; }
    /// <summary>Too thin beside the others, so its strokes are widened.</summary>
    public bool IsThickened { get; }

    /// <summary>Its letters are not fitted to pixels: small ones would stand unevenly.</summary>
    public SKFont At(float size) => new(Typeface, size * Size) { Subpixel = true, Hinting = SKFontHinting.None, Embolden = IsThickened };

    public bool Has(int letter) => Shaping.TryGetNominalGlyph(letter, out _);

    Blob? Table(uint tag)
    {
        if (!Typeface.TryGetTableData(tag, out var data) || data.Length == 0) return null;
        var memory = Marshal.AllocHGlobal(data.Length);
        Marshal.Copy(data, 0, memory, data.Length);
        return new Blob(memory, data.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
    }

    public void Dispose()
    {
        Shaping.Dispose();
        tables.Dispose();
        Typeface.Dispose();
    }
}
