namespace Fennoway.Game;

/// <summary>A game without ads.</summary>
public sealed record StoreAdsFreeInfo(string id) : StoreItemInfo(id);
