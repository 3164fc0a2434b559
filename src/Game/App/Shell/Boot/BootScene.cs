namespace Fennoway.Game;

/// What is seen while the game starts.
static class BootScene
{
    public static Node Build()
    {
        var root = new Node("Boot Scene").Fill();
        new Node(nameof(Director), root).Add<Director>();
        root.Add<LoadingPage>();
        var karts = new Node("Karts").Fill();
        karts.Add<BootKarts>();
        return root.Holds(
            new Node("Landscape") { Extent = BootRoad.Picture.Size }.Add<Image>(image => image.Picture = BootRoad.Picture),
            karts,
            Kit.Art("logo", 0.83f, new Shadow(7, 14, 8, Color.Of("#1E3A346E"))).At(0, -326, Side.Top),
            Kit.Bright("Loading...", 36).At(0, 184, Side.Bottom),
            LoadingBar.Build());
    }
}
