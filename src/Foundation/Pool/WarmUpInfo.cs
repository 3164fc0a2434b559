namespace KestromModule.PexoPool;

/// How many free copies of an item to have ready.
public sealed record WarmUpInfo(string itemName, int count);
