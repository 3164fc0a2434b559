using Tessaro;

namespace Record;

/// <summary>What is known of a booster: whatever shows, sells or gives one reads it here.</summary>
/// <param name="Index">Its name among the rules.</param>
/// <param name="Sign">The drawing on its button, without "icon-".</param>
/// <param name="Picture">The same among the pictures of rewards, in `SpriteCacheScriptable.json`.</param>
/// <param name="Price">Of three, in coins.</param>
/// <param name="OpensAt">The level, as the player counts.</param>
public sealed record BoosterInfo(Item Item, BoosterIndex Index, string Sign, string Picture, string Title, string Text, int Price, int OpensAt)
{
    /// <summary>Chosen before a level.</summary>
    public static readonly IReadOnlyList<BoosterInfo> Ready =
    [
        new(Item.ReadyMagnet, BoosterIndex.ReadyBoosterMagnet, "magnet", "img_magnet", "Magnet", "Start level with Magnet!", 180, 4),
        new(Item.ReadyExtraSlot, BoosterIndex.ReadyBoosterExtraSlot, "slot", "img_addslot", "+1 Slot", "Start level with +1 Slot!", 540, 4),
    ];

    /// <summary>Used while a level is played, in the order of their buttons.</summary>
    public static readonly IReadOnlyList<BoosterInfo> Play =
    [
        new(Item.PlayUndo, BoosterIndex.PlayBoosterUndo, "undo", "btn_item_undo", "Undo", "Undo last action", 120, 5),
        new(Item.PlayReturn, BoosterIndex.PlayBoosterReturn, "return", "btn_item_keep", "Keep", "Keep 3 karts", 360, 10),
        new(Item.PlayShuffle, BoosterIndex.PlayBoosterShuffle, "shuffle", "btn_item_suffle", "Shuffle", "Shuffle all karts on the board!", 60, 15),
    ];

    public static IEnumerable<BoosterInfo> All => [.. Ready, .. Play];

    /// <summary>Its name in the wallet.</summary>
    public string Id => Item.ToId();

    public static BoosterInfo Of(Item item) =>
        All.FirstOrDefault(booster => booster.Item == item) ?? throw new ArgumentOutOfRangeException(nameof(item), item, null);
}
