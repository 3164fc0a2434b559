namespace Popups;

/// <summary>Dims the popup around the boosters and tells the player what they are for. The boosters take their taps through it;
/// any other tap closes it.</summary>
static class BoosterHint
{
    /// <summary>Beyond every screen.</summary>
    const float Far = 2200;

    public static Node Build(Action onClose)
    {
        var window = Kit.Box(540, 330).Add<Mask>(mask => (mask.ShowsOutside, mask.Radius) = (true, 40));
        var dark = Kit.Field(Far, Far, Color.Black.Fade(0.7f), 0);
        dark.Catches = true;
        window.Holds(dark);
        var hint = Kit.Box(Far, Far, window,
            Kit.Bubble("These are for you!\nTap one to take it along.", 520, 144).At(0, 292),
            Kit.Arrow().At(0, 186));
        hint.Add<Button>().Clicked += onClose;
        return hint;
    }
}
