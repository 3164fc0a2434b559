namespace Fennoway.Game;

/// <summary>The pictures that give a level its normal or hard look.</summary>
public sealed class Theme
{
    public ThemeType themeType { get; init; }
    /// <summary>The colours of its title bars.</summary>
    public Tone tone { get; init; } = Tone.Blue;
    /// <summary>The colours of the button that begins it.</summary>
    public Tone playTone { get; init; } = Tone.Yellow;
    public Picture? popupTitleBG { get; init; }
    public Picture? popupTitleFlag { get; init; }
    public Picture? popupCloseButton { get; init; }
    public Picture? playButton { get; init; }
    public Picture? playTopBG { get; init; }
    public Picture? playTopPhase { get; init; }
    public Picture? playTopPhaseInact { get; init; }
    public Picture? tileCenter { get; init; }
    public Picture? tileCorner { get; init; }
    public Picture? tileIncorner { get; init; }
    public Picture? tileEdge { get; init; }
    public Picture? tileCornerCircuitline { get; init; }
    public Picture? tileEdgeCircuitline { get; init; }
}
