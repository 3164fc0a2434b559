namespace Fennoway.Game;

public enum ThemeType { Normal = 0, Hard = 1, VeryHard = 2 }
