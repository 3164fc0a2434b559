namespace Pages;

/// <summary>One of the falling things: a petal. Each chooses its own look.</summary>
public sealed class FallGem : Component
{
    public Picture[] sprites = [];

    public static Node Build()
    {
        (string Top, string Wall)[] colors = [("#FFC4DC", "#EE8FB7"), ("#FFFFFF", "#E3D3E6"), ("#FFA9CB", "#DF75A4")];
        var gem = Kit.Box(0, 0);
        gem.Add<Image>(image => image.Catches = false);
        gem.Add<FallGem>(fall => fall.sprites = [.. colors.Select(color => Picture.Art("petal", ("top", color.Top), ("wall", color.Wall)))]);
        return gem;
    }

    protected override void WhenCreated()
    {
        var image = Node.Get<Image>()!;
        image.Picture = sprites[Dice.Range(0, sprites.Length)];
        image.FitToPicture();
    }
}
