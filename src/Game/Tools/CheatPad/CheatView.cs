using System.Numerics;

namespace KestromModule.CheatPad;

/// A button for each cheat of the page and the popups that are open.
public sealed class CheatView : Component
{
    Node cheatParent = null!;
    readonly List<CheatPadButton> buttons = [];

    public static Node Build()
    {
        var view = new Node(nameof(CheatView)).Fill();
        view.Add<Image>(ground => ground.Color = Color.Clear);
        view.Add<Mask>();
        var cheats = new Node("Cheats") { Pivot = Side.Top, Extent = new Vector2(Pad.Width, 0) }.At(0, 0, Side.Top);
        cheats.Add<GridLayout>(grid =>
        {
            (grid.Columns, grid.Align) = (2, Side.Top);
            (grid.Cell, grid.Spacing) = (new Vector2(Pad.Half, Pad.Height), new Vector2(Pad.Gap));
        });
        cheats.Add<Fitter>(fitter => fitter.FitsWidth = false);
        view.Add<LayoutItem>(item => item.Wanted = Vector2.Zero);
        view.Add<ScrollView>(scroll => (scroll.Content, scroll.IsHorizontal) = (cheats, false));
        view.Add<CheatView>(own => own.cheatParent = cheats);
        return view.Holds(cheats);
    }

    public void Add(string name, Action run)
    {
        // What adds begins a line, so that what takes away again lies beside it.
        if (name.Contains('+') && cheatParent.Children.Count % 2 == 1) cheatParent.Holds(Kit.Box(0, 0));
        var button = CheatPadButton.Build().Get<CheatPadButton>()!;
        cheatParent.Holds(button);
        button.Initialize(name, run);
        buttons.Add(button);
        Node.Get<LayoutItem>()!.Wanted = new Vector2(Pad.Width, (cheatParent.Children.Count + 1) / 2 * (Pad.Height + Pad.Gap) - Pad.Gap);
    }
}
