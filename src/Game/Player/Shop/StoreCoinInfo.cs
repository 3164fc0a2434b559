namespace Fennoway.Game;

/// A pack of coins.
public sealed record StoreCoinInfo(string id) : StoreItemInfo(id);
