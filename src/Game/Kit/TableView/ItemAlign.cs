namespace KestromModule.UI.Extensions;

/// The edge at which a list begins.
public enum ItemAlign { LeftOrTop = 0, RightOrBottom = 1 }
