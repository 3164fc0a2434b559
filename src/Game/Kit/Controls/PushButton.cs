using System.Numerics;

namespace Fennoway.Game;

/// <summary>A raised button. Under a finger its front wall and its shadow go, and the face sinks with all that stands on it.
/// Under the mouse it is lighter, and while its own switch is off grey.</summary>
public sealed class PushButton : Button
{
    ButtonShape shape = null!;
    Tone tone = Tone.Yellow;

    public Image Face { get; private set; } = null!;
    /// <summary>Holds what stands on the face, counted from the middle of the face.</summary>
    public Node Top { get; private set; } = null!;
    /// <summary>What is written on it; on offers, the price.</summary>
    public Label? Label { get; set; }
    public string Text { get => Label?.Text ?? ""; set => Label?.Text = value; }
    /// <summary>Light that runs over it while it can be pressed.</summary>
    public Node? Glint { get; set { field = value; Dress(); } }
    public Tone Tone { get => tone; set { tone = value; Dress(); } }
    public ButtonShape Shape { get => shape; set { (shape, Node.Extent) = (value, value.Size); Dress(); } }

    public static PushButton Build(string name, ButtonShape shape, Tone tone, Action? onClick)
    {
        var root = new Node(name) { Extent = shape.Size };
        // The whole of it takes the finger, also where a pressed face has left room.
        root.Add<Image>(i => i.Color = Color.Clear);
        var button = root.Add<PushButton>(b =>
        {
            (b.shape, b.tone) = (shape, tone);
            b.Face = new Node("Face", root) { Pivot = Side.Bottom }.At(0, 0, Side.Bottom).Add<Image>(i => i.Catches = false);
            b.Top = new Node("Top", root);
        });
        button.Clicked += onClick;
        button.Dress();
        return button;
    }

    protected override void ShowState(ControlState state, bool atOnce) => Dress();

    public override void WhenPointerEnter(Pointer pointer) { base.WhenPointerEnter(pointer); Dress(); }
    public override void WhenPointerExit(Pointer pointer) { base.WhenPointerExit(pointer); Dress(); }

    void Dress()
    {
        var pressed = State == ControlState.Pressed;
        var shown = IsInteractable ? tone : Tone.Grey;
        var isLit = IsOver && !pressed && Answers && shown != Tone.Grey;
        Face.Picture = shape.Face(isLit ? shown.Lighter : shown, pressed);
        Face.Shadow = pressed ? null : shape.Shadow;
        Face.FitToPicture();
        Glint?.Active = shown != Tone.Grey && !Renderer.IsPlain;
        Top.Anchored = new Vector2(0, pressed ? shape.Lift - shape.Sink : shape.Lift);
        foreach (var text in Top.AllBelow<Label>(withInactive: true)) text.Outline(shown.Line);
    }
}
