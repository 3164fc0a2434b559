namespace Fennoway.Game;

/// <summary>A pack of coins.</summary>
public sealed record StoreCoinInfo(string id) : StoreItemInfo(id);
