using KestromModule.TabSwiper;

namespace Fennoway.Game;

/// The tab on the left. Nothing is sold yet.
public sealed class ShopTab : Tab
{
    public override TabType TabType => MainPageTabType.Shop;
}
