namespace KestromModule.Ombrel;

/// <summary>Makes the pages below it known, for as long as it lives.</summary>
public sealed class PageParent : Component
{
    List<PageHandler> pages = [];

    protected override void WhenCreated()
    {
        pages = Node.AllBelow<PageHandler>(withInactive: true);
        foreach (var page in pages)
        {
            page.Hide();
            PageManager.Add(page.GetName(), page);
        }
    }

    protected override void WhenDestroyed()
    {
        foreach (var page in pages) PageManager.Remove(page.GetName());
    }
}
