using KestromModule.TabSwiper;
using KestromPlatform.Corvin;

namespace Fennoway.Game;

/// The middle tab: the map, the play button and what stands around them.
public sealed class HomeTab : Tab
{
    Corvin? corvin;

    public override TabType TabType => MainPageTabType.Home;

    /// The teams begin here, when the player is in the game.
    public override void Initialize(TabSwiper swiper)
    {
        base.Initialize(swiper);
        if (TeamDBController.Instance.Initialized) return;
        corvin = new Corvin();
        TeamDBController.Instance.Initialize(corvin);
    }
}
