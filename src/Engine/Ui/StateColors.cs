namespace Fennoway.Engine;

/// <summary>The colours a control takes on in its states.</summary>
public sealed record StateColors(Color Normal, Color Over, Color Pressed, Color Selected, Color Disabled)
{
    /// <summary>Seconds from one colour to the next, whatever the game's speed.</summary>
    public float FadeSeconds { get; init; } = 0.1f;

    public Color Of(ControlState state) => state switch
    {
        ControlState.Over => Over,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
