using KestromModule.PexoPool;

namespace Fennoway.Game;

public sealed partial class WinstreakItem
{
    static readonly Color Done = Color.Of("#FFC62B"), Ahead = Color.Of("#F4F7FF");
    static readonly Picture
        numberboardYellow = Picture.Art("step-sign", ("face", "#FFDB4D"), ("frame", "#2F3568")),
        numberboardGrey = Picture.Art("step-sign", ("face", "#D5DBEC"), ("frame", "#9CA8CC"));

    Image numberboard = null!, dot = null!;
    Label numberboardText = null!;
    /// <summary>To the next step.</summary>
    Image[] line = [];
    Node tireRoot = null!, itemRoot = null!;

    /// <summary>100 wide, as high as the road's picture.</summary>
    public static Node Build()
    {
        const float road = WinstreakRoad.RoadHeight;
        var root = Kit.Box(WinstreakRoad.Step, WinstreakRoad.Height);
        root.Add<Recycler>();
        root.Add<WinstreakItem>(item =>
        {
            item.line = [.. Enumerable.Range(0, 3).Select(i => Kit.Field(10, 7, Ahead, 3.5f).At(35 + i * 15, road))];
            item.numberboard = Kit.Art("step-sign", 1, Shade.Low, ("face", "#FFDB4D"), ("frame", "#2F3568"));
            item.numberboard.Holds(item.numberboardText = Kit.Bold("", 28, room: 44).At(0, 11));
            root.Holds([.. item.line]).Holds(
                item.dot = Kit.Field(18, 18, Ahead, 9).At(0, road),
                item.numberboard,
                // The things are drawn for a gain that fills the screen.
                item.itemRoot = Kit.Box(0, 0).At(0, road - 6),
                item.tireRoot = Kit.Box(0, 0).At(0, road));
            item.itemRoot.LocalScale = new System.Numerics.Vector3(0.55f);
        });
        return root;
    }

    void Dress(Status status)
    {
        var (isNow, isCleared) = (status == Status.Current, status == Status.Cleared);
        numberboard.Picture = isCleared ? numberboardGrey : numberboardYellow;
        numberboard.Scaled(isNow ? 1.08f : 0.95f).At(0, WinstreakRoad.RoadHeight - (isNow ? 93 : 95));
        numberboardText.Style = numberboardText.Style with { Color = isCleared ? Kit.Soft : Kit.Ink };
        dot.Node.Active = !isNow && rewardDrawer == null;
        dot.Color = isCleared ? Done : Ahead;
        foreach (var dash in line) dash.Color = dot.Color;
    }
}
