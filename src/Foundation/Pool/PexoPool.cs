using KestromModule.PexoPool;

/// <summary>The pool's earlier name, for callers that may still know it.</summary>
public static class PexoPool
{
    public static bool Contains(string itemName) => Pool.Contains(itemName);
    public static void WarmUpItem(string itemName, int count) => Pool.WarmUpItem(itemName, count);
    public static Node? GetItem(string itemName, Node? parent = null) => Pool.GetItem(itemName, parent);
    public static T? GetItem<T>(string itemName, Node? parent) where T : class => Pool.GetItem<T>(itemName, parent);
    public static List<Node> GetUsingItems(string? itemName = null) => Pool.GetUsingItems(itemName);
    public static List<Node> GetUsingItems<T>(string? itemName = null) where T : class => Pool.GetUsingItems<T>(itemName);
    public static void Abandon(Node item) => Pool.Abandon(item);
    public static void Clear() => Pool.Clear();
}
