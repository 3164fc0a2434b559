using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class SideGateTests
{
    static BackgroundTileGroup[] Groups(TestGame game, string side) => [.. game.View.Node.AllBelow<BackgroundTileGroup>().Where(group => group.Node.Name == side)];
    static string OpenRows(BackgroundTileGroup group) => string.Join(" ", Enumerable.Range(0, 12).Where(y => group.TileViews[y].Tile.IsOpened));

    [Theory]
    [InlineData(". t>2 . .", "1", "", 90, "a truck to the right")]
    [InlineData(". . . t<2", "", "1", 270, "a truck to the left")]
    [InlineData(". tv2 . .", "", "", 0, "a truck that leaves downwards")]
    public void Rows_open_where_trucks_point_outwards(string row, string right, string left, int angle, string because)
    {
        using var game = TestGame.Playing($"""
            r g b g
            {row}
            r g b g
            """);
        Assert.All(Groups(game, "Right"), group => Assert.True(right == OpenRows(group), because));
        Assert.All(Groups(game, "Left"), group => Assert.True(left == OpenRows(group), because));

        var gates = game.View.Node.AllBelow<EntryBreakerHandler>();
        Assert.Equal(angle == 0 ? [] : [angle], gates.Select(gate => (int)MathF.Round(gate.Node.LocalAngles.Z)));
        Assert.All(gates, gate => Assert.Equal(0, gate.Node.Above<BackgroundTileGroup>()!.index));
    }

    [Fact]
    public void The_gate_opens_for_a_truck_and_shuts_a_second_later()
    {
        using var game = TestGame.Playing("""
            # # # # # # # #
            t>2 . r . . . . .
            . . . . . . . .
            """);
        game.Press(2, 1);
        game.Until(() => Heard().Contains("truck_out1"));
        var opened = Frame.Time;
        game.Until(() => Heard().Contains("truck_out2"));
        Assert.Equal(1, Frame.Time - opened, 0.03);

        static IEnumerable<string> Heard() => Speaker.Played.Select(voice => voice.Clip);
    }

    [Fact]
    public void A_new_game_takes_the_old_gates_away()
    {
        using var game = TestGame.Playing(". . t>2 . . . . .");
        game.Rules.StartGame(Testing.Board.Level("r g b"), isReplay: false);
        Assert.Empty(game.View.Node.AllBelow<EntryBreakerHandler>(withInactive: true));
    }
}
