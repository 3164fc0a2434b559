using Popups;

namespace Pages;

/// <summary>Comes over the board when a level is won. It goes without a trace: the popup shows the same winners at the same place, in the same
/// light.</summary>
static class ClearRibbon
{
    public static Animator Build(int order)
    {
        var root = new Node("Clear Ribbon").Fill();
        root.Add<Canvas>(canvas => canvas.Order = order);
        var (night, winners) = (Kit.Night(), Winners.Build(Winners.OverBoard));
        return root.Holds(night, winners).Add<Animator>().Has("on", () => Come(root, night, winners)).Has("off", winners.Hop);
    }

    static Sequence Come(Node root, Image night, Winners winners)
    {
        night.Color = Color.Clear;
        return winners.DriveIn()
            .Insert(0, night.FadeTo(1, 0.3f))
            .CallAt(Winners.RibbonAt, () => root.Holds(Kit.ConfettiRain()))
            .Pause(0.4f);
    }
}
