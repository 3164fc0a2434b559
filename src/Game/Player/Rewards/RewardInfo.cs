using Record;

namespace Fennoway.Game;

/// <summary>One thing that the player is given.</summary>
public class RewardInfo(RewardType type, string itemId, int count)
{
    public static readonly IReadOnlyList<string> ReadyBoosters = [.. BoosterInfo.Ready.Select(booster => booster.Id)];

    /// <summary>The item's name in the wallet.</summary>
    public string itemId { get; set; } = itemId;
    public RewardType type { get; set; } = type;
    public int count { get; set; } = count;

    public bool IsTimeBooster => type == RewardType.TIME && ReadyBoosters.Contains(itemId);
    public string GetDisplayName() => IsTimeBooster ? "infinite_" + itemId : itemId;

    public static RewardInfo Of(Item item, int count) => new(RewardType.COUNT, item.ToId(), count);
    public static RewardInfo Coin(int count) => Of(Item.Coin, count);
    public static RewardInfo Heart(int count) => Of(Item.Heart, count);
    public static RewardInfo ReadyMagnet(int count) => Of(Item.ReadyMagnet, count);
    public static RewardInfo ReadyExtraSlot(int count) => Of(Item.ReadyExtraSlot, count);
    public static RewardInfo PlayUndo(int count) => Of(Item.PlayUndo, count);
    public static RewardInfo PlayReturn(int count) => Of(Item.PlayReturn, count);
    public static RewardInfo PlayShuffle(int count) => Of(Item.PlayShuffle, count);
    public static RewardInfo InfiniteHeart(int minutes) => new(RewardType.TIME, "infinite_heart", minutes);
    public static RewardInfo InfiniteReadyExtraSlot() => new(RewardType.INFINITE, "readyextraslot", 0);
    /// <summary>From min up to, but never, max.</summary>
    public static RewardInfo RandomCoin(int min, int max) => Coin(Dice.Range(min, max));

    public static RewardInfo RandomInfiniteReadyBooster(int minutes) =>
        new(RewardType.TIME, ReadyBoosters[Dice.Range(0, ReadyBoosters.Count)], minutes);

    public static RewardInfo[] AllBoosters(int count) =>
        [.. BoosterInfo.All.Select(booster => Of(booster.Item, count))];
}
