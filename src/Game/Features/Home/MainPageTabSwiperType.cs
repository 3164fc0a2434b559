using KestromModule.TabSwiper;

namespace Fennoway.Game;

public sealed class MainPageTabSwiperType(int value, string name) : TabSwiperType(value, name)
{
    public static readonly MainPageTabSwiperType MainPage = new(1, nameof(MainPage));
}
