using Tessaro;

namespace Fennoway.Game;

/// <summary>What a drawing of a kart is painted with. Every tone is worked out from the one base colour.</summary>
public static class KartColors
{
    // In the order of ColorIndex.
    static readonly (string Base, string Mark)[] Karts =
    [
        ("#F2323F", "heart"), ("#FF9420", "sun"), ("#FFD422", "star"), ("#3DB548", "tree"), ("#2796F7", "bolt"),
        ("#27327C", "moon"), ("#8537D4", "diamond"), ("#3CE0D1", "ring"), ("#743F22", "cross"),
    ];

    public static Color Base(ColorIndex color) => Color.Of(Karts[(int)color].Base);

    /// <summary>Dull is the look of a kart that cannot leave.</summary>
    public static (string Name, string Value)[] Of(ColorIndex color, bool bright = true)
    {
        var (hex, mark) = Karts[(int)color];
        var b = bright ? Lch.Of(hex) : Dull(Lch.Of(hex));
        var isWarm = b.H is > 40 and < 120;
        return
        [
            ("base", b.Hex()),
            ("light", Mix(0.07, 1, 6)),
            ("hi", Mix(0.15, 0.8, 10)),
            ("dark", Mix(-0.10, 1, 8)),
            ("deep", Mix(-0.20, 0.9, 14)),
            ("line", bright ? Mix(-Math.Max(0.22, b.L * 0.42), 0.75, 20) : Mix(-0.20, 0.75, 20)),
            // Marks are white, on the light colours dark.
            ("mark", b.L > 0.8 ? Mix(-0.36, 0.9, 30) : bright ? "#FFFFFF" : Mix(0.30, 0.35, 0)),
            ("tyre", bright ? "#2C3150" : "#6A7396"),
            ("tyreHi", bright ? "#596089" : "#828BAC"),
            ("glass", bright ? "#29325C" : "#6A76A0"),
            ("glassHi", bright ? "#8FD8FF" : "#9CAACB"),
            ("glassMid", bright ? "#4D62A0" : "#7482A8"),
            ("lamp", bright ? "#FFF6CF" : "#D5D5D0"),
            ("gloss", bright ? "1" : "0.25"),
            ("markPath", $"{{mark-{mark}}}"),
        ];

        // Light goes toward yellow, shade toward blue; that of yellow and orange toward red, else it turns olive.
        string Mix(double lighter, double colour, double warm)
        {
            var mixed = b with { L = Math.Clamp(b.L + lighter, 0.12, 0.98), C = b.C * colour };
            return mixed.Toward(lighter > 0 ? 100 : isWarm ? 40 : 280, lighter < 0 && isWarm ? warm * 1.6 : warm).Hex();
        }
    }

    /// <summary>Lightness drawn toward the middle, less colour; yellow keeps more, else it looks khaki.</summary>
    static Lch Dull(Lch b) => b with { L = 0.66 + (b.L - 0.66) * 0.62, C = b.C * (b.H is > 75 and < 120 ? 0.76 : 0.64) };
}
