using System.Globalization;

namespace Fennoway.Engine;

/// <summary>A text with a caret and a selection, as keys change it. Knows nothing of how it looks.</summary>
public sealed class TextEdit
{
    string text = "";

    public string Text
    {
        get => text;
        set
        {
            text = Cut(Clean(value));
            (Caret, Anchor) = (text.Length, text.Length);
        }
    }

    public int Caret { get; private set; }
    /// <summary>The other end of the selection; at the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }
    /// <summary>None has no limit.</summary>
    public int? Limit { get; set; }
    public bool IsMultiLine { get; set; }
    /// <summary>Refuses other characters; none accepts all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    public int From => Math.Min(Caret, Anchor);
    public int To => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string Selected => text[From..To];

    public void SelectAll() => (Anchor, Caret) = (0, text.Length);

    public void MoveTo(int index, bool selects = false)
    {
        Caret = Math.Clamp(index, 0, text.Length);
        if (!selects) Anchor = Caret;
    }

    /// <summary>By one character, as the player sees characters.</summary>
    public void Step(int direction, bool selects = false, bool byWord = false)
    {
        if (HasSelection && !selects) MoveTo(direction < 0 ? From : To);
        else MoveTo(Next(direction, byWord), selects);
    }

    public void Insert(string added)
    {
        var (before, after) = (text[..From], text[To..]);
        added = Clean(added);
        if (Limit is { } limit) added = Whole(added, limit - before.Length - after.Length);
        text = before + added + after;
        MoveTo(before.Length + added.Length);
    }

    /// <summary>What is selected, or else the character on that side.</summary>
    public void Delete(int direction, bool byWord = false)
    {
        if (!HasSelection) MoveTo(Next(direction, byWord), selects: true);
        Insert("");
    }

    public int LineStart => text[..Caret].LastIndexOf('\n') + 1;
    public int LineEnd => text.IndexOf('\n', Caret) is var end && end < 0 ? text.Length : end;

    int Next(int direction, bool byWord)
    {
        var at = Beside(Caret, direction);
        if (!byWord) return at;
        while (at > 0 && at < text.Length && !IsWordStart(at)) at = Beside(at, direction);
        return at;
    }

    bool IsWordStart(int at) => char.IsWhiteSpace(text[at - 1]) && !char.IsWhiteSpace(text[at]);

    int Beside(int at, int direction)
    {
        if (direction > 0) return at >= text.Length ? text.Length : at + StringInfo.GetNextTextElementLength(text, at);
        var start = 0;
        for (var i = 0; i < at; i += StringInfo.GetNextTextElementLength(text, i)) start = i;
        return start;
    }

    string Clean(string added) =>
        string.Concat(added.Replace("\r\n", "\n").Where(c => c == '\n' ? IsMultiLine : !char.IsControl(c) && (Accepts?.Invoke(c) ?? true)));

    string Cut(string whole) => Limit is { } limit ? Whole(whole, limit) : whole;

    /// <summary>As much as fits without cutting a character in two.</summary>
    static string Whole(string added, int room)
    {
        if (added.Length <= room) return added;
        var end = 0;
        while (end < added.Length && StringInfo.GetNextTextElementLength(added, end) is var length && end + length <= room) end += length;
        return added[..end];
    }
}
