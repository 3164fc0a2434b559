namespace Fennoway.Game;

// Bars that tell how much there is.
public static partial class Kit
{
    /// <summary>236 by 64. Tell it what to show by `ShowHearts`.</summary>
    public static WalletBar Hearts(Action? onClick = null)
    {
        var bar = Wallet("Hearts", Heart(1.28f).At(-92, 2), onClick);
        bar.Count = Bright("", 38, "#7F0F33").At(-92, 6);
        return bar.Holds(bar.Count);
    }

    public static WalletBar Coins(Action? onClick = null) => Wallet("Coins", Coin(1.14f, Shade.Near).At(-90, 2), onClick);

    static WalletBar Wallet(string name, Image thing, Action? onClick)
    {
        var root = Plate(236, 64, Tone.Blue, 26, 6, Shade.Near).Named(name).Node;
        var bar = root.Add<WalletBar>();
        (bar.Thing, bar.Value, bar.Plus) = (thing, Bold("", 30, Color.White), Tool("plus", bar.Click, size: 52).At(91, 1));
        var whole = root.Add<Button>();
        whole.Clicked += bar.Click;
        whole.StateChanged += state => bar.Plus.IsHeldDown = state == ControlState.Pressed;
        root.Holds(Field(212, 34, Color.Of("#3A479F"), 17).At(0, 1), thing, bar.Value, bar.Plus);
        bar.Value.Shrinks = true;
        bar.HasPlus = true;
        bar.Clicked += onClick;
        return bar;
    }

    public static ProgressBar Progress(float width, float height = 48, Tone? tone = null)
    {
        var root = Field(width, height, Ink, height / 2).Named("Progress").Node;
        var (inside, round) = (height - 8, height / 2 - 4);
        var filled = Drawn("Filled", Picture.Art("bar-fill", (tone ?? Tone.Green).Values(inside * 2, inside, round)));
        filled.Slices = (round + 4, 0, round + 4, 0);
        filled.Node.Pivot = Side.Left;
        var bar = root.Add<ProgressBar>();
        (bar.Filled, bar.Label) = (filled, Bright("", height * 0.62f, room: width - height));
        root.Holds(Field(width - 8, inside, Color.Of("#4A579F"), round), filled.At(4, 0, Side.Left), bar.Label);
        bar.Share = 0;
        return bar;
    }
}
