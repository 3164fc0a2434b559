using KestromModule.Utility;

namespace KestromModule.TabSwiper;

/// <summary>The name by which a swiper is found.</summary>
public class TabSwiperType(int value, string name) : EnumAlt<TabSwiperType>(value, name);
