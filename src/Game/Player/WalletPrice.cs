namespace Record;

/// <summary>What an item costs, in coins.</summary>
public readonly record struct WalletPrice(Item item, int price);
