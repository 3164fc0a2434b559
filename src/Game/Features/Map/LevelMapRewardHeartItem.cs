namespace Fennoway.Game;

/// <summary>Half an hour of unlimited hearts on the way to the tenth level.</summary>
public sealed class LevelMapRewardHeartItem : LevelMapRewardItem
{
    public const int HeartMinuts = 30;

    protected override float Scale => 0.6f;

    public static LevelMapRewardHeartItem Build() => Build<LevelMapRewardHeartItem>(Kit.Heart(2, "-unlimited", Shade.Tall), HeartMinuts);

    protected override async Task TakeAsync()
    {
        SimpleSound.Play(SoundName.item_get);
        Haptics.Pulse(0.3f, 0.5f);
        Pay(RewardInfo.InfiniteHeart(HeartMinuts));
        await ShrinkAsync();
        Node.Active = false;
        if (IHome.Current is { } home) RewardItemPopup.Show(RewardInfo.InfiniteHeart(HeartMinuts), home);
    }
}
