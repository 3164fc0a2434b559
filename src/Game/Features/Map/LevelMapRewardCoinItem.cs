namespace Fennoway.Game;

/// <summary>Coins on the way to every tenth level but the first of them.</summary>
public sealed class LevelMapRewardCoinItem : LevelMapRewardItem
{
    public const int CoinCount = 100;

    protected override float Scale => 1;

    public static LevelMapRewardCoinItem Build() => Build<LevelMapRewardCoinItem>(Kit.Coin(1.2f, Shade.Tall), CoinCount);

    protected override async Task TakeAsync()
    {
        SimpleSound.Play(SoundName.coin_get);
        Haptics.Pulse(0.3f, 0.5f);
        Pay(RewardInfo.Coin(CoinCount));
        await ShrinkAsync();
        Node.Active = false;
        IHome.Current?.PlayRewardCoinItem(CoinCount);
    }
}
