namespace Fennoway.Game;

/// One thing that the player is given.
public class RewardInfo(RewardType type, string itemId, int count)
{
    public static readonly IReadOnlyList<string> ReadyBoosters = ["readymagnet", "readyextraslot"];

    /// The item's name in the wallet.
    public string itemId { get; set; } = itemId;
    public RewardType type { get; set; } = type;
    public int count { get; set; } = count;

    public bool IsTimeBooster => type == RewardType.TIME && ReadyBoosters.Contains(itemId);
    public string GetDisplayName() => IsTimeBooster ? "infinite_" + itemId : itemId;

    public static RewardInfo Coin(int count) => new(RewardType.COUNT, "coin", count);
    public static RewardInfo Heart(int count) => new(RewardType.COUNT, "heart", count);
    public static RewardInfo ReadyMagnet(int count) => new(RewardType.COUNT, "readymagnet", count);
    public static RewardInfo ReadyExtraSlot(int count) => new(RewardType.COUNT, "readyextraslot", count);
    public static RewardInfo PlayUndo(int count) => new(RewardType.COUNT, "playundo", count);
    public static RewardInfo PlayReturn(int count) => new(RewardType.COUNT, "playreturn", count);
    public static RewardInfo PlayShuffle(int count) => new(RewardType.COUNT, "playshuffle", count);
    public static RewardInfo InfiniteHeart(int minutes) => new(RewardType.TIME, "infinite_heart", minutes);
    public static RewardInfo InfiniteReadyExtraSlot() => new(RewardType.INFINITE, "readyextraslot", 0);
    /// From min up to, but never, max.
    public static RewardInfo RandomCoin(int min, int max) => Coin(Dice.Range(min, max));

    public static RewardInfo RandomInfiniteReadyBooster(int minutes) =>
        new(RewardType.TIME, ReadyBoosters[Dice.Range(0, ReadyBoosters.Count)], minutes);

    public static RewardInfo[] AllBoosters(int count) =>
        [ReadyMagnet(count), ReadyExtraSlot(count), PlayUndo(count), PlayReturn(count), PlayShuffle(count)];
}
