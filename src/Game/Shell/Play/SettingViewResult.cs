namespace Pages;

/// How the player left the settings of a page.
public enum SettingViewResult { Exit = 0, QuitGame = 1 }
