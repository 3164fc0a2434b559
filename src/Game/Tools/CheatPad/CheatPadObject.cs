using System.Numerics;

namespace KestromModule.CheatPad;

/// The developer's panel. It leaves hearts and coins in sight, so that one sees what a cheat does.
public sealed class CheatPadObject : Component
{
    const int AbovePopups = 26000;
    const float Above = 128, Below = 16, Border = 20, Bar = 64;

    Node canvas = null!, panel = null!, viewParent = null!;
    ToggleGroup toggleGroup = null!;

    public bool IsActive => canvas.Active;

    public static Node Build()
    {
        var root = new Node(nameof(CheatPadObject)).Fill();
        root.Add<Canvas>(own => own.Order = AbovePopups);
        var pad = root.Add<CheatPadObject>();
        pad.canvas = new Node("Canvas", root).Fill();
        // Nothing of the game is pressed by mistake.
        Kit.Cover(pad.canvas, "Shield", Color.Clear);
        pad.canvas.Holds(Kit.Box(0, 0, pad.Panel()).At(0, -Above, Side.Top).Add<FitsScreen>(fits => fits.Width = Pad.Width + 3 * Border));
        return root;
    }

    Node Panel()
    {
        var tabs = new Node("Tabs") { Pivot = Side.Left }.At(0, 0, Side.Left);
        tabs.Add<HorizontalLayout>(layout => (layout.Spacing, layout.Align) = (6, Side.Left));
        tabs.Add<Fitter>();
        toggleGroup = tabs.Add<ToggleGroup>();
        var bar = Kit.Box(Pad.Width - Bar - Pad.Gap, Bar, tabs).At(Border + (Pad.Width - Bar - Pad.Gap) / 2, -Border - Bar / 2, Side.UpperLeft);
        bar.Add<Image>(ground => ground.Color = Color.Clear);
        bar.Add<Mask>();
        bar.Add<ScrollView>(scroll => (scroll.Content, scroll.IsVertical) = (tabs, false));

        viewParent = new Node("Views").Fill();
        (viewParent.Extent, viewParent.Anchored) = (new Vector2(-2 * Border, -Bar - 3 * Border), new Vector2(0, -(Bar + Border) / 2));
        panel = Pad.Field(0, 0, Pad.Ground).Named("Panel");
        panel.Pivot = Side.Top;
        return panel.Holds(bar, Kit.Tool("close", OnClickClose, size: Bar).At(-Border - Bar / 2, -Border - Bar / 2, Side.UpperRight), viewParent);
    }

    /// As high as the open view needs, so that one sees as much of the game as possible.
    protected override void LateInFrame()
    {
        var view = viewParent.Children.FirstOrDefault(child => child.Active);
        var height = Bar + 3 * Border + (view == null ? 0 : Layout.Wanted(view).Y);
        var room = (Screen.Size.Y - Above - Below) / panel.WorldScale.Y;
        var size = new Vector2(Pad.Width + 2 * Border, MathF.Min(height, room));
        if (panel.Extent != size) panel.Extent = size;
    }

    /// Stretched over the room below the tabs.
    public void AddView(string title, Node view, bool isOn)
    {
        viewParent.Holds(view.Fill());
        view.Active = false;
        var tab = CheatPadTabView.Build().Get<CheatPadTabView>()!;
        toggleGroup.Holds(tab);
        tab.Init(title, view, toggleGroup, isOn);
    }

    public void OnClickClose() => canvas.Active = false;
}
