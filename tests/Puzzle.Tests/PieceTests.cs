using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class PieceTests
{
    [Theory]
    [InlineData("r", "r", "on the bottom row, whatever stands around")]
    [InlineData("""
        r #
        b #
        """, "b", "not past another piece")]
    [InlineData("""
        . . .
        . # .
        r # .
        # # .
        """, "r", "up, around and down")]
    [InlineData("""
        r . .
        # G .
        """, "r", "past a cone, beside it")]
    [InlineData("""
        r
        =
        """, "", "not over a barrier")]
    public void A_piece_is_free_when_a_way_leads_out(string board, string free, string because)
    {
        using var game = new Play(board);
        Assert.True(free == game.Free, $"{because}: {game.Free}");
        Assert.Equal(game.Game.ActiveTiles, game.Game.Tiles.Where(game.Game.CanTouch));
    }

    [Fact]
    public void The_route_out_is_a_shortest_one()
    {
        using var game = new Play("""
            . r .
            . # .
            . # .
            . . .
            """);
        Assert.Equal(4, game.Game.PathFinder.FindPathToBottomAstar(game.At(1, 3)).Count());
        Assert.Empty(game.Game.PathFinder.FindPathToBottomAstar(game.At(1, 0)));
    }

    [Theory]
    [InlineData("r B g", "a cone")]
    [InlineData("r b' g", "a box")]
    public void A_cover_goes_when_its_neighbour_leaves_and_comes_back_with_undo(string board, string because)
    {
        using var game = new Play(board);
        Assert.Equal("rg", game.Free);

        game.Tap(0, 0);
        Assert.True("bg" == game.Free, because);

        game.Undo();
        Assert.Equal("rg", game.Free);
    }

    [Fact]
    public void A_garage_puts_out_the_next_kart_when_the_last_has_left()
    {
        using var game = new Play("""
            #  b
            v3 b
            .  g
            """, "r");
        var garage = (SpawnerPiece)game.At(0, 1).Piece!;

        game.Tap(1, 0);
        Assert.Equal((2, "rb"), (garage.Durability, game.Free));
        game.Tap(0, 0);
        game.Tap(0, 0);
        Assert.Equal((0, "grr"), (garage.Durability, game.Row));
        game.Tap(0, 0);
        Assert.Equal(("b", "g"), (game.Free, game.Row));
    }

    [Theory]
    [InlineData("rbgn", 'g', "nbr")]
    [InlineData("rbgn", 'r', "bgn")]
    [InlineData("bg", 'n', "gb")]
    public void A_colour_taken_out_of_a_garage_turns_those_before_it_round(string queue, char taken, string left)
    {
        var garage = new SpawnerPiece(new EntityModel());
        foreach (var color in queue) garage.ColorIndices.Enqueue(Board.Color(color));

        garage.RemoveColorIndex(Board.Color(taken));

        Assert.Equal(left.Select(Board.Color), garage.ColorIndices);
    }

    [Fact]
    public void A_truck_drives_up_to_what_stands_in_its_way_and_then_leaves()
    {
        using var game = new Play("""
            tv2 #
            .   #
            .   #
            g   r
            """);
        game.Tap(1, 0);
        Assert.Equal("take-r move-24-16 6", game.Heard);

        game.Watcher.Heard.Clear();
        game.Tap(0, 0);
        Assert.Equal("take-g move-16-8 destroy-SinkerPiece out-DOWN-2 5", game.Heard);
        Assert.All(game.Game.Tiles, tile => Assert.Null(tile.Piece));
    }

    [Theory]
    [InlineData("""
        tv2 #
        g   #
        .   #
        .   r
        """, "g", "a kart under the truck's rear stays when the truck drives off")]
    [InlineData("""
        t<2 .
        .   r
        """, "", "a truck that reaches beyond the board is not there")]
    public void A_truck_placed_badly_harms_nothing_else(string board, string left, string because)
    {
        using var game = new Play(board);
        game.Tap(1, 0);
        Assert.True(left == Board.Text(game.Game.Tiles.Select(tile => tile.Piece).OfType<Entity>()), because);
    }

    [Fact]
    public void One_undo_takes_back_all_that_a_tap_set_off()
    {
        using var game = new Play("""
            v1  #
            tv2 #
            .   #
            B   r
            """);
        var start = game.Snapshot;
        game.Tap(1, 0);
        var second = game.Snapshot;
        game.Watcher.Heard.Clear();

        game.Tap(0, 0);
        Assert.Equal("take-b move-16-8 destroy-SinkerPiece out-DOWN-2 create-NormalPiece 5", game.Heard);

        game.Undo();
        Assert.Equal(second, game.Snapshot);
        game.Undo();
        Assert.Equal(start, game.Snapshot);
        Assert.True(game.Game.UndoHandler.IsEmpty);
    }

    [Fact]
    public void Undo_restores_the_board_after_any_tap()
    {
        var level = Board.Level("""
            ?  ?  ?  ?  ?  ?   ?  ?
            ?  >6 .  G  ?  .   <6 ?
            ?  ?  .  t<2 ? B   ?  ?
            tv3 ?' ? .  ?  ?   ?' ?
            .  ?  ?  v3 #  ?   ?  ?
            .  ?  ?  .  #  t>2 .  R
            ?  ?  ?  ?  ?  .   .  ?
            """);
        for (var seed = 0; seed < 50; seed++)
        {
            using var game = new Play(level, seed);
            while (game.Result == null && game.Free != "")
            {
                var (before, count, tap) = (game.Snapshot, game.Row.Length, Tessaro.Utility.PickRandom(game.Game.ActiveTiles).Index);
                game.Game.Input(tap);
                if (game.Row.Length < count) continue;
                game.Undo();
                Assert.True(before == game.Snapshot, $"seed {seed}, tap {tap}, before:\n{before}\nafter:\n{game.Snapshot}");
                game.Game.Input(tap);
            }
        }
    }

    [Fact]
    public void A_key_opens_all_barriers_when_it_has_left()
    {
        using var game = new Play("""
            b # g
            = r =
            # . *
            """);
        var onItsWay = new TaskCompletionSource();
        game.Watcher.KeyLeaves = onItsWay.Task;

        game.Tap(1, 1);
        Assert.Equal(("", 0), (game.Free, game.At(2, 0).Entities.Count));

        onItsWay.SetResult();
        Assert.Equal("bg", game.Free);

        game.Undo();
        Assert.Equal("rg", game.Free);
    }

    [Fact]
    public void What_a_late_key_set_off_is_taken_back_alone_and_frees_whom_it_stood_before()
    {
        using var game = new Play("""
            v1 # # #
            =  r # #
            .  # r *
            """, "r");
        var onItsWay = new TaskCompletionSource();
        game.Watcher.KeyLeaves = onItsWay.Task;
        game.Tap(2, 0);
        // As after a match or an ability: there is no way back behind it.
        game.Game.UndoHandler.Reset();
        onItsWay.SetResult();
        Assert.Equal([game.At(0, 1)], game.Game.ActiveTiles);

        game.Undo();
        Assert.Equal([game.At(1, 1)], game.Game.ActiveTiles);
    }

    [Fact]
    public void Behind_an_opened_barrier_garages_and_trucks_go_on()
    {
        using var game = new Play("""
            #  tv2 # #
            v2 .   # #
            =  =   # #
            .  .   r *
            """, "r");
        game.Tap(2, 0);
        Assert.Equal((1, "r"), (((SpawnerPiece)game.At(0, 2).Piece!).Durability, game.Free));
        Assert.DoesNotContain(game.Game.Tiles, tile => tile.Piece is SinkerPiece);
    }

    [Fact]
    public void A_key_still_on_its_way_opens_nothing_in_the_next_game()
    {
        using var game = new Play("""
            b # #
            = r *
            """);
        var onItsWay = new TaskCompletionSource();
        game.Watcher.KeyLeaves = onItsWay.Task;
        game.Tap(1, 0);

        game.Game.ReplayGame();
        onItsWay.SetResult();

        Assert.Equal("r", game.Free);
    }

    [Fact]
    public void A_replay_starts_from_the_level_as_it_is_stored()
    {
        using var game = new Play("""
            v3  #   ?  ?
            tv2 #   =  ?
            .   #   *  #
            B   r   r  r
            """, "g");
        var stored = LevelFile.Write(new LevelData { level = game.Game.CurrentLevel });
        var start = game.Snapshot;
        for (var x = 3; x >= 0; x--) game.Tap(x, 0);
        game.Game.AddExtraMemorySlot();
        Assert.NotEqual(start, game.Snapshot);

        game.Game.ReplayGame();

        Assert.Equal(start, game.Snapshot);
        Assert.Equal(stored, LevelFile.Write(new LevelData { level = game.Game.CurrentLevel }));
        Assert.EndsWith("no-slot start 7 replay", game.Heard);
    }
}
