using Tessaro;

namespace Fennoway.Game;

public static class ThemeHelper
{
    sealed class State
    {
        public readonly Dictionary<ThemeType, Theme> Themes =
            Enum.GetValues<ThemeType>().ToDictionary(type => type, type => new Theme { themeType = type });
    }

    public static IReadOnlyDictionary<ThemeType, Theme> Themes => Run.Get<State>().Themes;

    /// The look of a level; the normal one where there is no such level.
    public static Theme GetTheme(int levelIndex) => Themes[IsHard(levelIndex) ? ThemeType.Hard : ThemeType.Normal];

    static bool IsHard(int levelIndex) => levelIndex >= 0 && levelIndex < LevelLoader.LevelSettings?.maxLevel - 1
        && LevelLoader.GetLevel(LevelLoader.GetLevelIndex(levelIndex)).isHard;
}
