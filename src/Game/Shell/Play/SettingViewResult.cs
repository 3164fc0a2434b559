namespace Pages;

/// <summary>How the player left the settings of a page.</summary>
public enum SettingViewResult { Exit = 0, QuitGame = 1 }
