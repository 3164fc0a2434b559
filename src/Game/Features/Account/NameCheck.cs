namespace Popups;

/// <summary>Whether others may see a name.</summary>
public enum NameCheck { Acceptable = 0, Blocked = 1, TooShort = 3 }
