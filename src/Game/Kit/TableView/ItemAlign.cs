namespace KestromModule.UI.Extensions;

/// <summary>The edge at which a list begins.</summary>
public enum ItemAlign { LeftOrTop = 0, RightOrBottom = 1 }
