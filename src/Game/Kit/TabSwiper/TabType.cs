using KestromModule.Utility;

namespace KestromModule.TabSwiper;

/// The name by which a tab is gone to.
public class TabType(int value, string name) : EnumAlt<TabType>(value, name);
