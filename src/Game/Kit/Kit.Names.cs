using System.Globalization;

namespace Fennoway.Game;

// Names that players gave themselves.
public static partial class Kit
{
    /// <summary>More letters than any room takes.</summary>
    const int Longest = 200;

    /// <summary>For little room: first smaller, but never so small that it can't be read; what is still too long ends in dots.</summary>
    public static void ShowName(this Label label, string name, float size, float room)
    {
        name = (name.Length > Longest ? name[..Longest] : name).ReplaceLineEndings(" ");
        (label.HasTags, label.Shrinks, label.Text, label.Size) = (false, false, name, size);
        label.Size = size * Math.Clamp(room / label.Measure().X, 0.8f, 1);
        if (label.Measure().X <= room) return;
        var letters = new StringInfo(name);
        int fitting = 0, tooMany = letters.LengthInTextElements;
        while (tooMany - fitting > 1)
        {
            var half = (fitting + tooMany) / 2;
            label.Text = Cut(half);
            if (label.Measure().X > room) tooMany = half;
            else fitting = half;
        }
        label.Text = Cut(fitting);

        string Cut(int kept) => letters.SubstringByTextElements(0, kept).TrimEnd() + "…";
    }
}
