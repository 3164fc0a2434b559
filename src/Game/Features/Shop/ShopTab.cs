using KestromModule.TabSwiper;
using KestromPlatform.Store;
using Utility;

namespace Fennoway.Game;

/// <summary>The shop on the main page, left of home.</summary>
public sealed class ShopTab : Tab, IShopTableListener
{
    const float ListTop = 270;

    ShopTableHandler shopTable = null!;

    public override TabType TabType => MainPageTabType.Shop;

    public static Node Build()
    {
        var root = new Node(nameof(ShopTab));
        var tab = root.Add<ShopTab>();
        tab.shopTable = ShopTableHandler.Build(1160);
        return root.Holds(
            Kit.ListGround(),
            Kit.Box(0, 0, tab.shopTable.At(0, -580)).At(0, -ListTop, Side.Top).Add<FitsScreen>(fits => fits.Width = 700),
            Awning(),
            Kit.ListBar());
    }

    /// <summary>As wide as the screen.</summary>
    static Image Awning()
    {
        var awning = Kit.Art("awning", 1, Shade.Lift).At(0, -186, Side.Top);
        (awning.Node.AnchorMin, awning.Node.AnchorMax) = (Side.UpperLeft, Side.UpperRight);
        awning.Node.Extent = awning.Node.Extent with { X = 0 };
        return awning;
    }

    public override void OnWillLoad()
    {
        base.OnWillLoad();
        shopTable.OnWillEnter(this);
        ConnectionStepLogHelper.SendEnterTabShop();
    }

    public override void OnDidUnload()
    {
        base.OnDidUnload();
        shopTable.OnDidLeave();
    }

    /// <summary>The coins are seen to arrive at home.</summary>
    public void OnBuy(ShopItem shopItem)
    {
        if (IHome.Current is not { } home) return;
        home.OpenMap().Forget();
        FlyAsync(home, shopItem.rewards[0].count).Forget();
    }

    static async Task FlyAsync(IHome home, int coins)
    {
        using var locked = new ScreenMultiLock();
        await Frame.Delay(300);
        home.PlayRewardCoinItem(coins);
    }
}
