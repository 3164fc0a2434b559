using System.Globalization;

namespace Fennoway.Game;

/// <summary>A colour by lightness, colourfulness and hue (OKLCH), so that a step in lightness looks the same for every hue.</summary>
public readonly record struct Lch(double L, double C, double H)
{
    public static Lch Of(string hex)
    {
        double Linear(int at)
        {
            var v = int.Parse(hex.AsSpan(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255.0;
            return v <= 0.04045 ? v / 12.92 : Math.Pow((v + 0.055) / 1.055, 2.4);
        }
        var (r, g, b) = (Linear(1), Linear(3), Linear(5));
        var l = Math.Cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
        var m = Math.Cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
        var s = Math.Cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
        var light = 0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s;
        var red = 1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s;
        var yellow = 0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s;
        return new(light, Math.Sqrt(red * red + yellow * yellow), Math.Atan2(yellow, red) * 180 / Math.PI);
    }

    /// <summary>Gives up colourfulness, not lightness, where a screen cannot show it.</summary>
    public string Hex()
    {
        for (var c = C; ; c *= 0.97)
        {
            var (r, g, b) = Rgb(L, c, H);
            if (c < 0.005 || IsShown(r) && IsShown(g) && IsShown(b)) return $"#{Byte(r):X2}{Byte(g):X2}{Byte(b):X2}";
        }
    }

    /// <summary>Moves the hue a little toward another one.</summary>
    public Lch Toward(double hue, double degrees)
    {
        var way = ((hue - H) % 360 + 540) % 360 - 180;
        return this with { H = H + Math.Clamp(way, -degrees, degrees) };
    }

    static bool IsShown(double v) => v is > -0.002 and < 1.002;

    static int Byte(double v)
    {
        v = Math.Clamp(v, 0, 1);
        return (int)Math.Round(255 * (v <= 0.0031308 ? 12.92 * v : 1.055 * Math.Pow(v, 1 / 2.4) - 0.055));
    }

    static (double, double, double) Rgb(double light, double colour, double hue)
    {
        var (sin, cos) = Math.SinCos(hue * Math.PI / 180);
        double a = colour * cos, b = colour * sin;
        var l = Math.Pow(light + 0.3963377774 * a + 0.2158037573 * b, 3);
        var m = Math.Pow(light - 0.1055613458 * a - 0.0638541728 * b, 3);
        var s = Math.Pow(light - 0.0894841775 * a - 1.2914855480 * b, 3);
        return (4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
                -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
                -0.0041960863 * l - 0.7034186147 * m + 1.7076147010 * s);
    }
}
