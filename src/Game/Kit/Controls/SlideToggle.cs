using System.Numerics;

namespace Fennoway.Game;

/// <summary>A switch whose knob slides: right and green is on.</summary>
public sealed class SlideToggle : Toggle
{
    const float Way = 24, Seconds = 0.12f;
    static readonly Color[] On = [Color.Of("#43BB4E"), Color.Of("#62CE5C")], Off = [Color.Of("#98A3C4"), Color.Of("#B1BBD6")];

    public Node Knob { get; set; } = null!;
    /// <summary>The shaded edge and the ground of the groove.</summary>
    public Image[] Groove { get; set; } = [];

    protected override void ShowOn(bool atOnce)
    {
        for (var i = 0; i < Groove.Length; i++) Groove[i].Color = (IsOn ? On : Off)[i];
        var place = new Vector2(IsOn ? Way : -Way, 0);
        Tween.Kill(Knob.Id);
        if (atOnce) Knob.Anchored = place;
        else Knob.MoveTo(place, Seconds).Unscaled().Named(Knob.Id);
    }
}
