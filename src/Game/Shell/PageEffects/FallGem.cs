namespace Pages;

/// One of the falling things. Each chooses its own look.
public sealed class FallGem : Component
{
    public Picture[] sprites = [];

    public static Node Build()
    {
        Tone[] tones = [Tone.Violet, Tone.Blue, Tone.Green, Tone.Yellow];
        var gem = Kit.Box(0, 0);
        gem.Add<Image>(image => image.Catches = false);
        gem.Add<FallGem>(fall => fall.sprites = [.. tones.Select(tone => Picture.Art("gem", tone.Values()))]);
        return gem;
    }

    protected override void WhenCreated()
    {
        var image = Node.Get<Image>()!;
        image.Picture = sprites[Dice.Range(0, sprites.Length)];
        image.FitToPicture();
    }
}
