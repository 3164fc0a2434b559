namespace KestromModule.Utility;

/// <summary>The place of a label among everything that is drawn; it needs a canvas of its own. Nothing uses it yet.</summary>
public static class TextLabelExtension
{
    public static void SetSortingOrder(this Label textLabel, int order)
    {
        if (DrawerOf(textLabel) is { } drawer) drawer.Order = order;
    }

    public static int GetSortingOrder(this Label textLabel) => DrawerOf(textLabel)?.Order ?? 0;

    static Canvas? DrawerOf(Label textLabel)
    {
        var drawer = textLabel.Node.Get<Canvas>();
        if (drawer == null) Log.Error("TextLabelEx.SetSortingOrder : Could not found 'MeshDrawer'.");
        return drawer;
    }
}
