using Fennoway.Testing;
using HeartSystem;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

public sealed class HeartStoreTests
{
    [Fact]
    public void A_kill_while_hearts_are_bought_takes_the_coins_and_gives_them_or_neither()
    {
        using var folder = new TestFolder();
        var disk = new WatchedDisk();
        using var app = new TestHost(folder.Path, disk: disk);
        app.Host.StartGame(firstScene: null);
        app.Await(Platform.InitAsync());
        Wallet.Gain(Item.Coin, 100);
        HeartManager.Instance.UseHeart(2);
        HeartStorePopup.AskAsync().Forget();
        app.Steps(60);
        SettingsStore.Save();

        List<(int, int)> kept = [];
        disk.SettingsWritten += () => kept.Add((Wallet.GetItemCount(Item.Coin), HeartManager.Instance.GetCurrentHeartCount()));
        app.Tap(Scene.First<HeartStorePopup>()!.Node.AllBelow<PushButton>().Single(button => button.Text == "30"));
        app.Steps(60);
        Assert.Equal([(70, 5)], kept.Distinct());
    }
}
