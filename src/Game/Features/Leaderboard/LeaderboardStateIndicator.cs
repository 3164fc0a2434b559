using Tessaro;
using Utility;

namespace KestromPlatform.Lumeth.Template;

/// Takes the place of the list while it comes, when it cannot come, and when nobody is in it.
public sealed class LeaderboardStateIndicator : Component
{
    const int Rows = 8;

    Node loading = null!, disconnected = null!, empty = null!;

    /// Counted from the upper edge of the list.
    public static LeaderboardStateIndicator Build()
    {
        var indicator = Kit.Box(0, 0).Add<LeaderboardStateIndicator>();
        indicator.Holds(
            indicator.loading = Kit.Box(0, 0, [.. Enumerable.Range(0, Rows).Select(Ghost)]).Holds(Kit.Waiting(2.6f, Tone.Blue.Wall).At(0, -440)),
            indicator.disconnected = Card("No connection", "Please check your internet connection",
                Kit.Art("offline", 3.2f, Shade.Near).At(0, 82),
                Bouncing(Kit.Mark("close", 1.2f, Kit.Red)).At(76, 18)),
            indicator.empty = Card("No friends here yet", "Friends who play are seen here.",
                Absent(ColorIndex.Blue, 14).At(-150, 96),
                Absent(ColorIndex.Green, -14).At(150, 96),
                Bouncing(Kit.Kart(ColorIndex.Red, 2.3f, Shade.Tall)).At(0, 84)));
        indicator.Init();
        return indicator;
    }

    /// As wide as a row: a picture, what is the matter, and a sentence.
    static Image Card(string title, string text, params ReadOnlySpan<Node> picture) =>
        Kit.Plate(680, 460, Tone.Cream, 44, 10, Shade.Near).At(0, -230).Holds(picture).Holds(
            Kit.Bold(title, 46, room: 600).At(0, -86),
            Kit.Text(text, 34, Kit.Soft, room: 600).At(0, -148));

    /// A row that is not there yet; the farther down, the fainter.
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

    static Image Bouncing(Image image)
    {
        image.Node.Add<ScaleBounce>(bounce => (bounce.scaleDeltas, bounce.triggeredOnEnable, bounce.loopDuration) = ([0.95f, 1.06f, 1], true, 3));
        return image;
    }

    static Image Absent(ColorIndex color, float turn)
    {
        var kart = Kit.Art("kart", 1.9f, null, KartColors.Of(color, bright: false)).Turned(turn);
        kart.Color = Color.White.Fade(0.4f);
        return kart;
    }

    public void Init() => Show(null);

    /// Empty: the list has come, and nobody is in it.
    public void ChangeState(LeaderboardState state, bool isEmpty) => Show(state switch
    {
        LeaderboardState.Loading => loading,
        LeaderboardState.Disconnected => disconnected,
        LeaderboardState.Connected when isEmpty => empty,
        _ => null,
    });

    void Show(Node? mark)
    {
        foreach (var node in new[] { loading, disconnected, empty }) node.Active = node == mark;
    }
}
