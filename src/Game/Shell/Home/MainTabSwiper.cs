using KestromModule.TabSwiper;

namespace Pages;

/// <summary>Shop, home and leaderboard. They change only by their buttons: a drag belongs to what they show.</summary>
public sealed class MainTabSwiper : TabSwiper
{
    public override TabSwiperType TabSwiperType => MainPageTabSwiperType.MainPage;

    public override void WhenDragStart(Pointer pointer) { }
    public override void WhenDrag(Pointer pointer) { }
    public override void WhenDragEnd(Pointer pointer) { }
}
