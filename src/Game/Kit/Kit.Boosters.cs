namespace Fennoway.Game;

public static partial class Kit
{
    /// <summary>A booster to start a level with; tell it its state by `Show`.</summary>
    public static BoosterButton Booster(string icon, string name, Action? onClick = null, float scale = 1.12f)
    {
        var root = Box(124, 130).Add<BoosterButton>();
        var button = root.Button = RoundButton(icon, onClick);
        root.Sign = button.Top.Children[0];
        root.Lock = Icon("lock", 1.62f, Tone.Grey);
        button.Top.Holds(root.Lock);
        root.Ring = Drawn("Ring", Picture.Art("field", Tone.Cream.Values(152, 158, 79))).At(0, -1).Holds(
            Colored(Drawn("Ring", Picture.Art("field", Tone.Cream.Values(144, 148, 74))).At(0, 1), Done));
        Colored(root.Ring.Get<Image>()!, Color.Of("#14592F"));
        root.Name = Bold(name, 30 / scale).At(0, -94);
        root.Holds(
            root.Ring,
            button,
            root.Count = Count("", 1.08f).At(48, 46),
            root.Tick = Mark("check").At(48, 46),
            root.Plus = Mark("plus").At(48, 46),
            root.Free = Tag("FREE", Tone.Green, 26 / scale).At(0, -56),
            root.Opens = Tag(LocalizationHelper.Format("Lv {0}", 10), Tone.Blue, 26 / scale).At(0, -54),
            root.Name);
        root.Show(BoosterState.Owned);
        return root.Named(name).Scaled(scale);
    }

    /// <summary>A booster of the play screen with the number owned.</summary>
    public static PushButton BoosterWithCount(string icon, Action? onClick, out Plaque count)
    {
        var button = RoundButton(icon, onClick);
        button.Holds(count = Count("").At(44, 46));
        return button;
    }

    static Image Colored(Image image, Color color)
    {
        image.Color = color;
        return image;
    }
}
