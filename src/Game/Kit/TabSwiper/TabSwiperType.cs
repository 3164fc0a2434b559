using KestromModule.Utility;

namespace KestromModule.TabSwiper;

/// The name by which a swiper is found.
public class TabSwiperType(int value, string name) : EnumAlt<TabSwiperType>(value, name);
