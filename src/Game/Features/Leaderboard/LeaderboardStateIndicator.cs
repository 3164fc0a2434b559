using Utility;

namespace KestromPlatform.Lumeth.Template;

/// <summary>Takes the place of the list while it comes, and when it cannot come.</summary>
public sealed class LeaderboardStateIndicator : Component
{
    const int Rows = 8;

    Node loading = null!, disconnected = null!;

    /// <summary>Counted from the upper edge of the list.</summary>
    public static LeaderboardStateIndicator Build()
    {
        var indicator = Kit.Box(0, 0).Add<LeaderboardStateIndicator>();
        indicator.Holds(
            indicator.loading = Kit.Box(0, 0, [.. Enumerable.Range(0, Rows).Select(Ghost)]).Holds(Kit.Waiting(2.6f, Tone.Blue.Wall).At(0, -440)),
            // As wide as a row.
            indicator.disconnected = Kit.Plate(680, 460, Tone.Cream, 44, 10, Shade.Near).At(0, -230).Holds(
                Kit.Art("offline", 3.2f, Shade.Near).At(0, 82),
                BuildCross().At(76, 18),
                Kit.Bold("No connection", 46, room: 600).At(0, -86),
                Kit.Text("Please check your internet connection", 34, Kit.Soft, room: 600).At(0, -148)));
        indicator.Init();
        return indicator;
    }

    /// <summary>A row that is not there yet; the farther down, the fainter.</summary>
    static Node Ghost(int row)
    {
        var ghost = Kit.Field(680, 118, Color.White.Fade(0.55f), 30).At(0, -59 - row * 127).Holds(
            Shape(64, 64, 32, 26),
            Shape(60, 68, 22, 120),
            Shape(200 - row % 3 * 34, 30, 15, 202, 16),
            Shape(130, 20, 10, 202, -20),
            Shape(106, 74, 20, 552));
        ghost.Node.Add<Fennoway.Engine.Group>().Alpha = 1 - row * 0.11f;
        return ghost;

        static Node Shape(float width, float height, float corner, float left, float y = 2) =>
            Kit.Field(width, height, Color.Of("#9DB6F0").Fade(0.3f), corner).At(left + width / 2, y, Side.Left);
    }

    static Image BuildCross()
    {
        var cross = Kit.Mark("close", 1.2f, Kit.Red);
        cross.Node.Add<ScaleBounce>(bounce => (bounce.scaleDeltas, bounce.triggeredOnEnable, bounce.loopDuration) = ([0.95f, 1.06f, 1], true, 3));
        return cross;
    }

    public void Init() => ChangeState(LeaderboardState.None);

    public void ChangeState(LeaderboardState state) =>
        (loading.Active, disconnected.Active) = (state == LeaderboardState.Loading, state == LeaderboardState.Disconnected);
}
