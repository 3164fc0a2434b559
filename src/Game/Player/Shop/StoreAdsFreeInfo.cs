namespace Fennoway.Game;

/// A game without ads.
public sealed record StoreAdsFreeInfo(string id) : StoreItemInfo(id);
