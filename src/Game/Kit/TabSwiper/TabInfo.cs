using System.Numerics;

namespace KestromModule.TabSwiper;

/// <summary>A tab, its button and its place on the strip.</summary>
public sealed class TabInfo
{
    public readonly int index;
    public readonly Tab tab;
    public readonly TabButton? button;
    public Vector2 position;

    public TabInfo(int index, Tab tab, TabButton? button)
    {
        (this.index, this.tab, this.button) = (index, tab, button);
        tab.OnDidUnload();
    }
}
