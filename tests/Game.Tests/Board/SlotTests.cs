namespace Fennoway.Tests.Game;

public sealed class SlotTests
{
    const string Mixed = """
        r g b y p o
        r g b y p o
        """;

    [Theory]
    [InlineData("00 10 20", "rgb.....", "a new colour takes the first empty slot")]
    [InlineData("00 10 20 11", "rggb....", "a piece joins the last of its colour, the others move on")]
    [InlineData("00 10 20 30 40 50", "rgbypo..", "the eighth slot is not there")]
    public void Where_a_kart_stops(string taps, string row, string because)
    {
        using var game = TestGame.Playing(Mixed);
        game.Tap(taps);
        Assert.True(row == game.Row, $"{because}: {game.Row}");
    }

    [Fact]
    public void Three_leave_one_after_another_and_the_row_closes_up_once()
    {
        using var game = TestGame.Playing("""
            . . . b
            g r r r b
            """);
        game.Tap("00 10 20 40");
        game.Press(3, 0);
        game.Until(() => game.Row == "grrrb...");
        var three = game.View.MemoryViews[1..4].Select(slot => slot.EntityView!).ToArray();

        game.Until(() => game.Row == "g...b...");
        var start = Frame.Time;
        game.Until(() => game.Row == "gb......");
        Assert.Equal(0.2, Frame.Time - start, 0.02);
        var gone = three.Select(view =>
        {
            game.Until(() => !view.IsAlive);
            return Frame.Time;
        }).ToArray();
        Assert.Equal([0.1, 0.1], [gone[1] - gone[0], gone[2] - gone[1]], (a, b) => Math.Abs(a - b) < 0.02);
        game.Rest();
    }

    /// <summary>The row shows six that are about to leave when a seventh comes: the last of the threes must find a place, or nobody ever
    /// leaves.</summary>
    [Fact]
    public void A_kart_that_completes_its_three_gets_in_though_the_row_is_full()
    {
        using var game = TestGame.Playing("""
            # # # # # # b r
            # # # # # # . .
            # # # # # # . .
            # # # # # # . .
            # # # # # # . .
            r r b b g g y .
            """);
        game.Tap("00 10 20 30 40 50");

        game.Press(7, 5);
        game.Press(6, 5);
        game.Press(6, 0);

        game.Until(() => game.Row.StartsWith("rrbbggy", StringComparison.Ordinal));
        game.Rest();
        Assert.Equal("ggy.....", game.Row);
    }

    [Fact]
    public void The_red_frame_goes_when_a_kart_that_was_brought_back_is_put_aside_again()
    {
        using var game = TestGame.Playing(Mixed);
        game.Tap("00 10 20 30 40 50");
        game.Rules.MoveToTempMemory();
        game.Rest();
        game.Tap("01 11");
        var warning = game.View.MemoryViews[6].Node.AllBelow<Image>().Single(image => image.Node.Name == "slot-warning");
        foreach (var (change, isRed) in new (Action, bool)[] { (() => game.Press(game.View.TempMemoryViews[0].CellRoot), true), (() => game.Rules.Undo(), false) })
        {
            change();
            game.Rest();
            game.Steps(30);
            Assert.Equal(isRed, warning.Color.A > 0);
        }
    }

    /// <summary>The second one is taken while it still rises out of its pit.</summary>
    [Fact]
    public void However_quick_the_finger_karts_in_the_row_are_equally_large()
    {
        using var game = TestGame.Playing("""
            b
            r
            """);
        game.Press(0, 0);
        game.Steps(2);
        game.Press(0, 1);
        game.Rest();
        game.Steps(20);
        var sizes = game.View.MemoryViews[..2].Select(slot => slot.EntityView!.Node.Below<KartHandler>()!.Node.WorldScale.X).ToArray();
        Assert.Equal(sizes[0], sizes[1], 0.001f);
    }

    [Fact]
    public void An_undone_kart_turns_back_from_wherever_it_is()
    {
        using var game = TestGame.Playing(Mixed);
        game.Tap(0, 0);
        game.Press(0, 1);
        game.Steps(4);

        game.Rules.UndoHandler.Undo();
        game.Rest();
        Assert.Equal("r.......", game.Row);

        game.Rules.UndoHandler.Undo();
        game.Rest();
        Assert.Equal("........", game.Row);
    }

    [Fact]
    public void Returned_karts_wait_in_the_second_row_and_come_back_at_a_tap()
    {
        using var game = TestGame.Playing(Mixed);
        game.Tap("00 10 20 11");
        game.Rules.MoveToTempMemory();
        game.Rest();
        Assert.Equal(("r.......", "ggb"), (game.Row, game.Returned));

        game.Tap("01");
        game.Press(game.View.TempMemoryViews[0].CellRoot.Middle());
        game.Rest();
        Assert.Equal(("rrg.....", "gb"), (game.Row, game.Returned));
    }

    [Fact]
    public void The_eighth_slot_opens_with_the_screen_locked_and_is_gone_in_the_next_phase()
    {
        using var game = TestGame.Playing(Mixed);
        var slot = game.View.MemoryViews[7];
        Assert.False(slot.Slot.Active);

        game.Rules.AddExtraMemorySlot();
        Assert.True(KestromModule.Core.ScreenMultiLock.IsLock);
        game.Until(() => !KestromModule.Core.ScreenMultiLock.IsLock, seconds: 1);
        Assert.Equal((66, 1), (MathF.Round(slot.Node.Size.X, 3), slot.Node.LocalScale.X));
        game.Tap("00 10 20 30 40 50");
        Assert.Equal("Idle", slot.Animator.Current);
        game.Tap("01");
        Assert.Equal("Play", slot.Animator.Current);
        Assert.False(game.IsOver);

        game.Rules.ReplayGame();
        Assert.False(slot.Slot.Active);
        Assert.Equal("Idle", slot.Animator.Current);
    }
}
