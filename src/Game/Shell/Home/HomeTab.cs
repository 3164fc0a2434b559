using KestromModule.TabSwiper;
using KestromPlatform.Corvin;

namespace Fennoway.Game;

/// <summary>The middle tab: the map, the play button and what stands around them.</summary>
public sealed class HomeTab : Tab
{
    Corvin? corvin;

    public override TabType TabType => MainPageTabType.Home;

    /// <summary>The teams begin here, when the player is in the game.</summary>
    public override void Initialize(TabSwiper swiper)
    {
        base.Initialize(swiper);
        if (TeamDBController.Instance.Initialized) return;
        corvin = new Corvin();
        TeamDBController.Instance.Initialize(corvin);
    }
}
