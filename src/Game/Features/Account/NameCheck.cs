namespace Popups;

/// Whether others may see a name.
public enum NameCheck { Acceptable = 0, Blocked = 1, TooShort = 3 }
