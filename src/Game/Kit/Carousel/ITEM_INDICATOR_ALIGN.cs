namespace KestromModule;

/// <summary>Where a carousel's dots stand.</summary>
public enum ITEM_INDICATOR_ALIGN { DISABLE = 0, TOP = 1, BOTTOM = 2 }
