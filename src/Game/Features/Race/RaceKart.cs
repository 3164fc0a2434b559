using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Tessaro;

namespace Popups;

/// <summary>A kart of the race, eager to go on: it hops now and then.</summary>
static class RaceKart
{
    /// <summary>The player's own first, then those of their rivals.</summary>
    public static readonly ColorIndex[] Colors = [ColorIndex.Red, ColorIndex.Blue, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange];

    /// <summary>A rival keeps theirs for the whole race, wherever it is shown and whoever overtakes them: it goes by the lane that the service gave
    /// them.</summary>
    public static ColorIndex ColorOf(OstrelRaceItemData racer, IEnumerable<OstrelItemData> race)
    {
        var byLane = race.Cast<OstrelRaceItemData>()
            .OrderByDescending(other => other.IsMe).ThenBy(other => other.LaneNumber).ThenBy(other => other.UserId, StringComparer.Ordinal);
        return Colors[byLane.TakeWhile(other => other != racer).Count() % Colors.Length];
    }

    /// <summary>Up or to the right: "kart-up", "kart-right". As large as the kart on the map.</summary>
    public static KartHandler Build(string picture)
    {
        var kart = KartHandler.BuildLarge();
        kart.Paint(picture, Colors[0]);
        kart.SetActiveKart();
        return kart;
    }

    public static void Paint(this KartHandler kart, string picture, ColorIndex color)
    {
        // First the dull look, then the bright one.
        var looks = kart.Node.AllBelow<Image>(withInactive: true);
        for (var i = 0; i < looks.Count; i++) looks[i].Picture = Picture.Art(picture, KartColors.Of(color, bright: i > 0));
    }

    /// <summary>Several hop one after another.</summary>
    public static async Task HopInTurn(this KartHandler kart, int turn)
    {
        await Frame.Delay(110 * turn);
        if (kart.IsRunning) kart.PlayIdleAnimation();
    }
}
