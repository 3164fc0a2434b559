namespace KestromModule;

/// Gives a vertical list its items.
public interface IAutoContentGenerator
{
    void OnRelease(Node item);
    Node? OnInstantiate();
    void OnUpdateItemInfo(int index, Node item);
    /// Of all items together.
    float GetTotalSize();
    float GetSize(int index);
}
