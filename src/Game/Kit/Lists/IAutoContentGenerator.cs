namespace KestromModule;

/// <summary>Gives a vertical list its items.</summary>
public interface IAutoContentGenerator
{
    void OnRelease(Node item);
    Node? OnInstantiate();
    void OnUpdateItemInfo(int index, Node item);
    /// <summary>Of all items together.</summary>
    float GetTotalSize();
    float GetSize(int index);
}
