namespace KestromModule;

/// <summary>Fills the pages and cells of a level grid.</summary>
public interface IScrollRectLevel
{
    void OnUpdatePage(int page, Node pageNode);
    /// <summary>The level counts within its page.</summary>
    void OnUpdateLevel(int page, int level, Node levelNode);
}
