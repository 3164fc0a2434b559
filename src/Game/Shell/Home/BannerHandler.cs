namespace Fennoway.Game;

/// <summary>The buttons at the sides of the home tab.</summary>
public sealed class BannerHandler : Component
{
    public SideBarIcon[] sideBarIcons { get; set; } = [];

    protected override void WhenEnabled()
    {
        foreach (var icon in sideBarIcons) icon.AddListener();
    }

    protected override void WhenDisabled()
    {
        foreach (var icon in sideBarIcons) icon.RemoveListener();
    }

    public void Redraw()
    {
        foreach (var icon in sideBarIcons)
        {
            icon.Node.Active = icon.CanShow;
            if (icon.Node.Active) icon.Redraw();
        }
    }
}
