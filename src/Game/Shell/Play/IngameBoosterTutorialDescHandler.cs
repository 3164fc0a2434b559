namespace Pages;

/// <summary>A card with the name and the picture of what a level introduces.</summary>
public sealed class IngameBoosterTutorialDescHandler : Component
{
    Label txtTitle = null!;
    Node goUndo = null!, goVisibleCover = null!, goMagnet = null!, goShuffle = null!, goInvisibleCover = null!;

    public static Node Build()
    {
        var card = Kit.Plate(300, 320, Tone.Cream, 36, 9, Shade.Lift);
        card.Node.Add<IngameBoosterTutorialDescHandler>(desc => card.Holds(
            desc.txtTitle = Kit.Bold("", 44, room: 260).At(0, 110),
            desc.goUndo = Kit.RoundButton("undo"),
            desc.goVisibleCover = Kit.Art("cone", 2, Shade.High),
            desc.goMagnet = Kit.RoundButton("magnet"),
            desc.goShuffle = Kit.RoundButton("shuffle"),
            desc.goInvisibleCover = Kit.Art("box", 2, Shade.High)));
        return card;
    }

    public void RefreshTexts(int levelIndex)
    {
        var (title, picture) = levelIndex switch
        {
            4 => ("UNDO", goUndo),
            5 => ("ICE", goVisibleCover),
            7 => ("MAGNET", goMagnet),
            11 => ("SHUFFLE", goShuffle),
            30 => ("BOX", goInvisibleCover),
            _ => ("", null),
        };
        txtTitle.Text = title;
        foreach (var each in new[] { goUndo, goVisibleCover, goMagnet, goShuffle, goInvisibleCover }) each.Active = each == picture;
    }
}
