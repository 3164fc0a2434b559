using System.Globalization;

namespace Fennoway.Game;

// Names that players gave themselves.
public static partial class Kit
{
    /// For little room: first smaller, but never so small that it can't be read; what is still too long ends in dots.
    public static void ShowName(this Label label, string name, float size, float room)
    {
        (label.HasTags, label.Text, label.Size) = (false, name, size);
        label.Size = size * Math.Clamp(room / label.Measure().X, 0.8f, 1);
        var letters = new StringInfo(name);
        for (var kept = letters.LengthInTextElements - 1; kept > 0 && label.Measure().X > room; kept--)
            label.Text = letters.SubstringByTextElements(0, kept).TrimEnd() + "…";
    }
}
