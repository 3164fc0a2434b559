using Tessaro;

namespace Popups;

/// A kart of the race, eager to go on: it hops now and then.
static class RaceKart
{
    /// Up or to the right: "kart-up", "kart-right". As large as the kart on the map.
    public static KartHandler Build(string picture, ColorIndex color)
    {
        var kart = KartHandler.BuildForMap();
        // First the dull look, then the bright one.
        var looks = kart.AllBelow<Image>(withInactive: true);
        for (var i = 0; i < looks.Count; i++) looks[i].Picture = Picture.Art(picture, KartColors.Of(color, bright: i > 0));
        var handler = kart.Get<KartHandler>()!;
        handler.SetActiveKart();
        return handler;
    }

    /// Several hop one after another.
    public static async Task HopInTurn(this KartHandler kart, int turn)
    {
        await Frame.Delay(110 * turn);
        if (kart.IsRunning) kart.PlayIdleAnimation();
    }
}
