using System.Numerics;
using Tessaro;

namespace Pages;

// Rewards fly to the counter that they belong to.
public sealed partial class MainPage : IHome
{
    public PlayButtonHandler PlayButtonHandler { get; private set; } = null!;

    public void PlayRewardCoinItem(int value) => CoinRewardGroup.Play(coinStatusView, value, canvas);
    public void PlayHearts(int count, Vector3 from) => HeartFlight.FlyAsync(heartStatusView, count, from, canvas).Forget();
    public Task OpenShop() => tabSwiper.GoToTab(MainPageTabType.Shop, playAnim: true);
    public Task OpenMap() => tabSwiper.GoToTab(MainPageTabType.Home, playAnim: true);
    public void RefreshTab() => tabSwiper.CurrentTab?.Refresh();
    public void EnterAgain() => PageManager.Change(nameof(MainPage));

    public Vector3 GetEndPosition(RewardInfo reward) => (reward.itemId switch
    {
        "coin" => coinStatusView.CoinRoot,
        "infinite_heart" => heartStatusView.HeartRoot,
        _ => PlayButtonHandler.ButtonRoot,
    }).Position;

    public void OnArrived(RewardInfo reward)
    {
        switch (reward.itemId)
        {
            case "coin": coinStatusView.OnArrived(); break;
            case "infinite_heart": heartStatusView.OnArrived(); break;
            default: PlayButtonHandler.OnArrived(); break;
        }
    }
}
