namespace Fennoway.Game;

/// <summary>What is seen while the game starts.</summary>
static class BootScene
{
    public static Node Build()
    {
        var root = new Node("Boot Scene").Fill();
        new Node(nameof(Director), root).Add<Director>();
        var karts = new Node("Karts").Fill();
        karts.Add<BootKarts>();
        var front = new Node("Front").Fill().Holds(
            Kit.Logo(),
            Kit.Bright("Loading...", 36).At(0, 184, Side.Bottom),
            LoadingBar.Build());
        var picture = new Node("Picture").Fill().Add<LastingPicture>().Holds(
            new Node("Landscape") { Extent = BootRoad.Picture.Size }.Add<Image>(image => image.Picture = BootRoad.Picture),
            karts,
            front);
        root.Add<LoadingPage>(page => (page.Picture, page.Front) = (picture, front));
        return root.Holds(picture);
    }
}
