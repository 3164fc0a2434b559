namespace KestromModule;

/// Fills the pages and cells of a level grid.
public interface IScrollRectLevel
{
    void OnUpdatePage(int page, Node pageNode);
    /// The level counts within its page.
    void OnUpdateLevel(int page, int level, Node levelNode);
}
