using KestromModule.TabSwiper;

namespace Fennoway.Game;

/// The middle tab: the map, the play button and what stands around them.
public sealed class HomeTab : Tab
{
    public override TabType TabType => MainPageTabType.Home;
}
