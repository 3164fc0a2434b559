using KestromModule.Utility;

namespace KestromModule.TabSwiper;

/// <summary>The name by which a tab is gone to.</summary>
public class TabType(int value, string name) : EnumAlt<TabType>(value, name);
