using Tessaro;

namespace Fennoway.Game;

public static class ThemeHelper
{
    sealed class State
    {
        public readonly Dictionary<ThemeType, Theme> Themes = new[]
        {
            Look(ThemeType.Normal, Tone.Blue, Tone.Yellow),
            Look(ThemeType.Hard, Tone.Red, Tone.Red),
            Look(ThemeType.VeryHard, Tone.Violet, Tone.Red),
        }.ToDictionary(theme => theme.themeType);
    }

    public static IReadOnlyDictionary<ThemeType, Theme> Themes => Run.Get<State>().Themes;

    /// <summary>The look of a level; the normal one where there is no such level.</summary>
    public static Theme GetTheme(int levelIndex) => Themes[IsHard(levelIndex) ? ThemeType.Hard : ThemeType.Normal];

    /// <summary>Bars and the play button have the theme's colours; panels and close buttons stay the same.</summary>
    static Theme Look(ThemeType type, Tone bars, Tone play) => new()
    {
        themeType = type,
        tone = bars,
        playTone = play,
        popupTitleBG = Picture.Art("plate", bars.Values(672, 104, 36, 9)),
        popupTitleFlag = Picture.Art("flag"),
        popupCloseButton = ButtonShape.Tool(68).Face(Tone.Yellow, pressed: false),
        playButton = ButtonShape.Main(420, 140).Face(play, pressed: false),
        playTopBG = Picture.Art("plate", bars.Values(676, 92, 34, 8)),
        playTopPhase = Picture.Art("field", bars.Values(152, 14, 7)),
        playTopPhaseInact = Picture.Art("disc", ("face", bars.Top), ("rim", bars.Gloss)),
    };

    static bool IsHard(int levelIndex) => levelIndex >= 0 && levelIndex < LevelLoader.LevelSettings?.maxLevel - 1
        && LevelLoader.GetLevel(LevelLoader.GetLevelIndex(levelIndex)).isHard;
}
