using Tessaro;

namespace Pages;

/// Crosses the board when a level is won: three karts drive up behind a ribbon.
static class ClearRibbon
{
    public static Animator Build(int order)
    {
        var root = new Node("Clear Ribbon").Fill();
        root.Add<Canvas>(canvas => canvas.Order = order);
        var ribbon = Kit.Ribbon("LEVEL CLEAR!", 704, Tone.Green).Node;
        root.Holds(ribbon);
        var animator = root.Add<Animator>();
        return animator
            .Has("on", () => new Sequence(root).Append(ribbon.ScaleTo(1, 0.3f, Ease.OutBack)).Pause(1))
            .Has("off", () => new Sequence(root).Append(ribbon.ScaleTo(0, 0.2f, Ease.InBack)));
    }
}
