namespace Popups;

/// <summary>Leads who likes the game to the store, to say so.</summary>
public sealed class RateUsPopup : BasePopupHandler
{
    public static Task AskAsync() => PopupManager.QueueAsync(nameof(RateUsPopup));

    public static Node Build()
    {
        var stars = FiveStars();
        return Kit.Message<RateUsPopup>("Rate us", "Five stars would make\nour day!", popup =>
        {
            // Whoever is asked for stars taps them.
            stars.Add<Button>().Clicked += popup.OnClickYes;
            return [Kit.MainButton("RATE US", popup.OnClickYes)];
        }, stars);
    }

    static Node FiveStars()
    {
        var stars = Kit.Box(520, 124);
        stars.Add<Image>(touched => touched.Color = Color.Clear);
        for (var i = -2; i <= 2; i++)
            stars.Holds(Kit.Art("star", 1.62f, Shade.Near, Tone.Yellow.Values()).Turned(-7 * i).At(i * 104, 14 - Math.Abs(i) * 12));
        return stars;
    }

    public void OnClickYes()
    {
        ButtonFeedback.Play();
        SettingPopup.ShowStoreRating();
        PopupManager.CloseByName(GetName());
    }
}
