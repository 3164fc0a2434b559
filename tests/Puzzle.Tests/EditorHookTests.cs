using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class EditorHookTests
{
    static void Press(Play game, string key)
    {
        InputQueue.KeyDown(key);
        game.Frame();
    }

    [Fact]
    public void The_wheel_counts_a_garage_and_the_keys_turn_it()
    {
        using var game = new Play(">3 .");
        var garage = game.At(0, 0).Piece!;

        Assert.True(garage.OnMouseScrollDelta(-5));
        Assert.Equal(0, garage.Durability);

        Press(game, "2");
        Assert.False(garage.OnAnyKeyDown(game.Game));
        Press(game, "3");
        Assert.True(garage.OnAnyKeyDown(game.Game, game.At(0, 0)));
        Assert.Equal((int)SpawnerPiece.Direction.Down, garage.Model.commonIntParam);
    }

    [Fact]
    public void The_keys_turn_a_truck_about_its_root()
    {
        using var game = new Play("""
            .
            t^2
            .
            """);
        var truck = game.At(0, 1).Piece!;
        Assert.Same(truck, game.At(0, 2).Piece);

        Press(game, "3");
        Assert.True(truck.OnAnyKeyDown(game.Game, game.At(0, 1)));

        Assert.Equal((null, truck, truck), (game.At(0, 2).Piece, game.At(0, 1).Piece, game.At(0, 0).Piece));
    }
}
