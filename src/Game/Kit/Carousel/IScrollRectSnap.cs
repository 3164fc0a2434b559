namespace KestromModule;

/// Hears what a carousel shows.
public interface IScrollRectSnap
{
    /// It has settled on another item.
    void OnChangeItem(int index, Node item);
    /// The item was found while the carousel was set up.
    void OnUpdateItem(int index, Node item);
}
