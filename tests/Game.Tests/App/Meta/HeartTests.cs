using HeartSystem;
using Record;

namespace Fennoway.Tests.Game.App;

public class HeartTests
{
    static HeartManager Hearts => HeartManager.Instance;

    [Fact]
    public void A_new_player_has_five_hearts_and_200_coins()
    {
        using var app = new PlayingApp();
        Assert.Equal((5, 200), (Hearts.GetCurrentHeartCount(), Wallet.GetItemCount(Item.Coin)));
        Wallet.CheckAndGetFirstItem();
        Assert.Equal((5, 200), (Hearts.GetCurrentHeartCount(), Wallet.GetItemCount(Item.Coin)));
        Assert.Empty(app.Failures);
    }
}
