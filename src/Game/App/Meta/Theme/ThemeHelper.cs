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
    public static Theme GetTheme(int levelIndex) => Themes[ThemeType.Normal];
}
