using Popups;

namespace Pages;

/// Comes over the board when a level is won. It goes without a trace: the popup shows the same winners at the same place.
static class ClearRibbon
{
    public static Animator Build(int order)
    {
        var root = new Node("Clear Ribbon").Fill();
        root.Add<Canvas>(canvas => canvas.Order = order);
        var winners = Winners.Build(Winners.OverBoard);
        return root.Holds(winners).Add<Animator>().Has("on", () => winners.DriveIn().Pause(0.4f)).Has("off", winners.Hop);
    }
}
