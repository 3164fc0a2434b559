namespace KestromModule.PexoPool;

/// <summary>How many free copies of an item to have ready.</summary>
public sealed record WarmUpInfo(string itemName, int count);
