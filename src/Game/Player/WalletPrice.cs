namespace Record;

/// What an item costs, in coins.
public readonly record struct WalletPrice(Item item, int price);
