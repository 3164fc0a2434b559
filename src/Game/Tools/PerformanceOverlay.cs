using System.Globalization;
using System.Numerics;
using KestromModule.CheatPad;

namespace Fennoway.Game;

/// <summary>How long the last frames took, and how much memory is used, in a corner above everything.</summary>
public sealed class PerformanceOverlay : Component
{
    const int AbovePopups = 27000, Bars = 60, FramesPerText = 30;
    const float BarWidth = 4, Highest = 64, PerMillisecond = 2, Words = 132, Foot = 8;

    Image[] bars = [];
    Label text = null!;
    /// <summary>Since the last text.</summary>
    int frames;
    float seconds;

    public static Node Build()
    {
        var root = new Node(nameof(PerformanceOverlay)).Fill();
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AbovePopups, true));
        var overlay = root.Add<PerformanceOverlay>();
        overlay.bars = [.. Enumerable.Range(0, Bars).Select(i => Bar(Words + i * BarWidth, BarWidth - 1, 0))];
        // As long as a frame may take.
        var line = Bar(Words, Bars * BarWidth, 1.5f).At(Words, Foot + PerMillisecond * 1000 / 60, Side.LowerLeft);
        line.Color = Color.White.Fade(0.5f);
        var (width, height) = (Words + Bars * BarWidth + 12, Highest + 2 * Foot);
        return root.Holds(Pad.Field(width, height, Pad.Ground.Fade(0.85f)).At(width / 2, height / 2, Side.LowerLeft)
            .Holds([.. overlay.bars.Select(bar => bar.Node)])
            .Holds(line, overlay.text = Kit.Bold("", 25, Color.White, align: TextAlign.Left).At(14, 0, Side.Left)));
    }

    static Image Bar(float x, float width, float height) =>
        new Node("Bar") { Pivot = Side.LowerLeft, Extent = new Vector2(width, height) }.At(x, Foot, Side.LowerLeft).Add<Image>();

    /// <summary>A frame that took too long is red.</summary>
    protected override void EachFrame()
    {
        var milliseconds = Frame.UnscaledDelta * 1000;
        var bar = bars[Frame.Number % Bars];
        bar.Node.Extent = new Vector2(BarWidth - 1, MathF.Min(Highest, milliseconds * PerMillisecond));
        bar.Color = Color.Of(milliseconds > 34 ? "#FF6B5E" : milliseconds > 18 ? "#FFD422" : "#62CE5C");
        seconds += Frame.UnscaledDelta;
        if (++frames < FramesPerText) return;
        text.Text = string.Create(CultureInfo.InvariantCulture, $"{frames / seconds:0} fps\n{Profile.UsedMemory:0} MB");
        (frames, seconds) = (0, 0);
    }
}
