using System.Numerics;

namespace KestromModule.TabSwiper;

/// A tab, its button and its place on the strip.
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
