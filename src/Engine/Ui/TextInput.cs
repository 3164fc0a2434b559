using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A line or a page of text that the player types.</summary>
public class TextInput : Control, IDrag
{
    string composing = "";
    double touched;
    Node? marks;
    Vector2 shift;

    internal TextEdit Edit { get; } = new();

    /// <summary>Shows the text. Its node is moved where the text is longer than it, so a mask belongs around it.</summary>
    public Label? Label { get; set; }
    /// <summary>Seen while the text is empty.</summary>
    public Node? Placeholder { get; set; }
    public Color CaretColor { get; set; } = Color.Black;
    /// <summary>The most characters it takes; none has no limit.</summary>
    public int? Limit { get => Edit.Limit; set => Edit.Limit = value; }
    /// <summary>Enter begins a new line instead of finishing the text.</summary>
    public bool IsMultiLine { get => Edit.IsMultiLine; set => Edit.IsMultiLine = value; }
    /// <summary>Refuses other characters: `char.IsLetterOrDigit`.</summary>
    public Func<char, bool>? Accepts { get => Edit.Accepts; set => Edit.Accepts = value; }
    public bool IsFocused => Focus.Control == this;

    public event Action<string>? Changed;
    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;
    /// <summary>The player has left it, however.</summary>
    public event Action<string>? Finished;

    public string Text
    {
        get => Edit.Text;
        set => Change(() => Edit.Text = value);
    }

    /// <summary>Text that an input method has not finished belongs to what is seen, not yet to the text.</summary>
    internal int ShownCaret => Edit.Caret + composing.Length;
    internal bool CaretIsLit => (Frame.UnscaledTime - touched) % 1 < 0.6;

    /// <summary>Begins typing, as a tap on it does.</summary>
    public void StartTyping() => Focus.Set(this);
    public void StopTyping() { if (IsFocused) Focus.Set((Control?)null); }

    protected internal override void WhenEnabled()
    {
        base.WhenEnabled();
        if (Label != null) Label.HasTags = false;
        Show();
    }

    protected internal override void WhenFocused(bool focused)
    {
        base.WhenFocused(focused);
        composing = "";
        touched = Frame.UnscaledTime;
        if (focused) AddMarks();
        else Typing.Stop();
        Show();
        if (focused) return;
        if (Label is { } label) KeepInSight(label, null);
        Finished?.Invoke(Text);
    }

    protected internal override void LateInFrame()
    {
        if (!IsFocused || Label is not { } label) return;
        var caret = label.CaretAt(ShownCaret);
        KeepInSight(label, caret);
        var top = label.Node.ToWorld(new Vector3(UpperLeft(label) + caret * new Vector2(1, -1), 0));
        Typing.Want(Screen.ToWindow(new Vector2(top.X, top.Y)), label.LineHeight * Screen.Scale);
    }

    /// <summary>Moves a text that is longer than its rectangle, so that the caret is seen. Without a caret its beginning is.</summary>
    void KeepInSight(Label label, Vector2? caret)
    {
        var to = Vector2.Zero;
        if (caret is { } at)
        {
            var room = label.Node.Size - new Vector2(0, label.LineHeight);
            to = new Vector2(Math.Clamp(shift.X, -at.X, Math.Max(-at.X, room.X - at.X)), Math.Clamp(shift.Y, -at.Y, Math.Max(-at.Y, room.Y - at.Y)));
        }
        if (to == shift) return;
        label.Node.Anchored += (to - shift) * new Vector2(1, -1);
        shift = to;
    }

    static Vector2 UpperLeft(Label label) => (Vector2.UnitY - label.Node.Pivot) * label.Node.Size;

    public override void WhenPointerDown(Pointer pointer)
    {
        base.WhenPointerDown(pointer);
        if (IsFocused) PutCaret(pointer, selects: Controls.IsHeld("Shift"));
    }

    /// <summary>Selects.</summary>
    public virtual void WhenDrag(Pointer pointer)
    {
        if (IsFocused) PutCaret(pointer, selects: true);
    }

    void PutCaret(Pointer pointer, bool selects)
    {
        if (Label is not { } label) return;
        var at = label.Node.FromWorld(new Vector3(pointer.Position, label.Node.Position.Z));
        var corner = UpperLeft(label);
        Edit.MoveTo(Text.Length == 0 ? 0 : label.IndexAt(new Vector2(at.X - corner.X, corner.Y - at.Y)), selects);
        touched = Frame.UnscaledTime;
    }

    /// <summary>What the keyboard does while this has the focus.</summary>
    internal void Hear(in InputEvent e)
    {
        touched = Frame.UnscaledTime;
        var text = e.Text;
        switch (e.Kind)
        {
            case InputKind.Composing: composing = text; Show(); break;
            case InputKind.Typed: composing = ""; Change(() => Edit.Insert(text)); break;
            case InputKind.KeyDown: Press(text); break;
        }
    }

    /// <summary>After a long frame both keys may be up again.</summary>
    static bool Helps(string key) => Controls.IsHeld(key) || Controls.WentUp(key);

    void Press(string key)
    {
        if (composing.Length > 0) return; // the keys belong to the input method
        bool selects = Helps("Shift"), command = Helps("Control") || Helps("Command");
        switch (key)
        {
            case "Escape": StopTyping(); break;
            case "Enter" when IsMultiLine: Change(() => Edit.Insert("\n")); break;
            case "Enter": StopTyping(); Submitted?.Invoke(Text); break;
            case "Backspace": Change(() => Edit.Delete(-1, command)); break;
            case "Delete": Change(() => Edit.Delete(1, command)); break;
            case "Left": Edit.Step(-1, selects, command); break;
            case "Right": Edit.Step(1, selects, command); break;
            case "Up": StepLine(-1, selects); break;
            case "Down": StepLine(1, selects); break;
            case "Home": Edit.MoveTo(Edit.LineStart, selects); break;
            case "End": Edit.MoveTo(Edit.LineEnd, selects); break;
            case "A" when command: Edit.SelectAll(); break;
            case "C" when command: Copy(); break;
            case "X" when command: Copy(); Change(() => Edit.Insert("")); break;
            case "V" when command: Change(() => Edit.Insert(Clipboard.Text)); break;
        }
    }

    void Copy()
    {
        if (Edit.HasSelection) Clipboard.Text = Edit.Selected;
    }

    void StepLine(int down, bool selects)
    {
        if (Label is not { } label) return;
        var caret = label.CaretAt(Edit.Caret);
        var y = caret.Y + label.LineHeight * (down + 0.5f);
        Edit.MoveTo(y < 0 ? 0 : label.IndexAt(caret with { Y = y }), selects);
    }

    void Change(Action edit)
    {
        var before = Text;
        edit();
        Show();
        if (Text != before) Changed?.Invoke(Text);
    }

    void Show()
    {
        var shown = Text.Insert(Edit.Caret, composing);
        if (Label is { } label) label.Text = shown;
        Placeholder?.Active = shown.Length == 0;
    }

    void AddMarks()
    {
        if (marks.OrNull() != null || Label is not { } label) return;
        marks = new Node("Marks", label.Node) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        marks.Add<TextMarks>(m => (m.Input, m.Color, m.Catches) = (this, CaretColor, false));
    }
}
