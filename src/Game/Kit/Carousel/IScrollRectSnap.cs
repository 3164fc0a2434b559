namespace KestromModule;

/// <summary>Hears what a carousel shows.</summary>
public interface IScrollRectSnap
{
    /// <summary>It has settled on another item.</summary>
    void OnChangeItem(int index, Node item);
    /// <summary>The item was found while the carousel was set up.</summary>
    void OnUpdateItem(int index, Node item);
}
