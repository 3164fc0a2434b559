using System.Globalization;

namespace Fennoway.Engine;

/// Finds which way each letter of a line runs, by the Unicode rules for mixed text (without its explicit embeddings).
/// An even level runs to the right, an odd one to the left; numbers inside Arabic run to the right.
static class Directions
{
    enum Kind : byte { Left, Right, Arabic, Number, ArabicNumber, Sign, NumberEnd, Comma, Mark, Neutral }

    /// One level for each char, or none where everything runs to the right.
    public static byte[]? Levels(string text)
    {
        var mixed = false;
        foreach (var c in text) mixed |= c >= 0x590 && Of(c) is Kind.Right or Kind.Arabic or Kind.ArabicNumber;
        if (!mixed) return null;

        var kinds = new Kind[text.Length];
        for (var i = 0; i < text.Length; i++) kinds[i] = char.IsLowSurrogate(text[i]) && i > 0 ? kinds[i - 1] : Of(text[i]);
        var first = Array.Find(kinds, k => k is Kind.Left or Kind.Right or Kind.Arabic);
        var basis = (byte)(first == Kind.Left ? 0 : 1);
        ResolveNumbers(kinds, basis);
        ResolveNeutrals(kinds, basis);
        return Array.ConvertAll(kinds, k => k switch
        {
            Kind.Left => basis == 0 ? (byte)0 : (byte)2,
            Kind.Right => (byte)1,
            _ => (byte)2
        });
    }

    static void ResolveNumbers(Kind[] kinds, byte basis)
    {
        var edge = basis == 0 ? Kind.Left : Kind.Right;
        Kind strong = edge, last = edge;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.Mark) kinds[i] = last;
            if (kinds[i] is Kind.Left or Kind.Right or Kind.Arabic) strong = kinds[i];
            if (kinds[i] == Kind.Number && strong == Kind.Arabic) kinds[i] = Kind.ArabicNumber;
            last = kinds[i];
        }
        for (var i = 0; i < kinds.Length; i++)
            if (kinds[i] == Kind.Arabic) kinds[i] = Kind.Right;
        // A comma or sign between two numbers, and a percent or currency sign beside one, belong to them.
        for (var i = 1; i < kinds.Length - 1; i++)
            if (kinds[i] is Kind.Sign or Kind.Comma && kinds[i - 1] == kinds[i + 1]
                && (kinds[i - 1] == Kind.Number || kinds[i - 1] == Kind.ArabicNumber && kinds[i] == Kind.Comma)) kinds[i] = kinds[i - 1];
        for (var i = 1; i < kinds.Length; i++)
            if (kinds[i] == Kind.NumberEnd && kinds[i - 1] == Kind.Number) kinds[i] = Kind.Number;
        for (var i = kinds.Length - 2; i >= 0; i--)
            if (kinds[i] == Kind.NumberEnd && kinds[i + 1] == Kind.Number) kinds[i] = Kind.Number;

        strong = edge;
        for (var i = 0; i < kinds.Length; i++)
            if (kinds[i] is Kind.Left or Kind.Right) strong = kinds[i];
            else if (kinds[i] == Kind.Number && strong == Kind.Left) kinds[i] = Kind.Left;
            else if (kinds[i] is Kind.Sign or Kind.Comma or Kind.NumberEnd) kinds[i] = Kind.Neutral;
    }

    /// Between two that run the same way it goes with them, else with the whole text.
    static void ResolveNeutrals(Kind[] kinds, byte basis)
    {
        var edge = basis == 0 ? Kind.Left : Kind.Right;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            var end = i;
            while (end < kinds.Length && kinds[end] == Kind.Neutral) end++;
            var before = i == 0 ? edge : Side(kinds[i - 1]);
            var after = end == kinds.Length ? edge : Side(kinds[end]);
            Array.Fill(kinds, before == after ? before : edge, i, end - i);
            i = end;
        }
    }

    static Kind Side(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;

    static Kind Of(char c)
    {
        if (c is >= '0' and <= '9' or >= '۰' and <= '۹') return Kind.Number;
        if (c is >= '٠' and <= '٩' or '٫' or '٬') return Kind.ArabicNumber;
        if (c is '+' or '-') return Kind.Sign;
        if (c is ',' or '.' or ':' or '/' or '\u00A0' or '،') return Kind.Comma;
        if (c is '\u200F') return Kind.Right;
        if (c is '\u200E') return Kind.Left;
        switch (char.GetUnicodeCategory(c))
        {
            case UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format: return Kind.Mark;
            case UnicodeCategory.CurrencySymbol: return Kind.NumberEnd;
        }
        if (c is '%' or '#' or '°' or '٪') return Kind.NumberEnd;
        if (c is >= '\u0600' and <= '\u07BF' or >= '\u08A0' and <= '\u08FF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE') return Kind.Arabic;
        if (c is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFB4F') return Kind.Right;
        return char.IsLetterOrDigit(c) || char.IsSurrogate(c) ? Kind.Left : Kind.Neutral;
    }
}
