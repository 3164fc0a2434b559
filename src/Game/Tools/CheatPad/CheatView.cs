using System.Numerics;
using KestromModule.PexoPool;

namespace KestromModule.CheatPad;

/// <summary>A button for each cheat of the page and the popups that are open.</summary>
public sealed class CheatView : Component
{
    Node cheatParent = null!;
    readonly List<CheatPadButton> buttons = [];
    readonly List<Node> gaps = [];
    int cells;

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

    protected override void WhenEnabled()
    {
        foreach (var info in CheatManager.Instance.GetCheatInfos()) Add(info);
        var lines = (cells + 1) / 2;
        Node.Get<LayoutItem>()!.Wanted = new Vector2(Pad.Width, lines * (Pad.Height + Pad.Gap) - Pad.Gap);
    }

    void Add(CheatInfo info)
    {
        // What adds begins a line, so that what takes away again lies beside it.
        if (info.attribute.ButtonName.Contains('+') && cells % 2 == 1) AddGap();
        var button = Pool.GetItem<CheatPadButton>(cheatParent)!;
        button.Initialize(info);
        buttons.Add(button);
        cells++;
    }

    void AddGap()
    {
        gaps.Add(new Node("Gap", cheatParent));
        cells++;
    }

    protected override void WhenDisabled()
    {
        foreach (var button in buttons) Pool.Abandon(button);
        foreach (var gap in gaps) gap.Destroy();
        buttons.Clear();
        gaps.Clear();
        cells = 0;
    }
}
