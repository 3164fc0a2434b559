namespace Popups;

/// <summary>Leads who likes the game to the store, to say so.</summary>
public sealed class RateUsPopup : BasePopupHandler
{
    public static Task AskAsync() => PopupManager.QueueAsync(nameof(RateUsPopup));

    public static Node Build() => Kit.Message<RateUsPopup>("Rate us", "Five stars would make\nour day!",
        popup => [Kit.MainButton("RATE US", popup.OnClickYes)], FiveStars());

    static Node FiveStars()
    {
        var stars = Kit.Box(0, 0);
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
