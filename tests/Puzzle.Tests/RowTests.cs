using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class RowTests
{
    [Theory]
    [InlineData("rggr", "rrgg", null, "a piece stands behind the last of its colour")]
    [InlineData("rgb", "rgb", null, "a new colour stands at the end")]
    [InlineData("rrgr", "g", null, "three of a colour leave the row, the others close up")]
    [InlineData("@@@r", "@@@r", null, "goals never match")]
    [InlineData("rgbypon", "rgbypon", GameResult.Fail, "seven different karts fill the row and the phase fails")]
    [InlineData("rrgbypr", "gbyp", null, "a match in the seventh slot is no failure")]
    [InlineData("rgrgrg", "", GameResult.Clear, "an empty board and an empty row clear the phase")]
    public void What_the_row_does(string taps, string row, GameResult? result, string because)
    {
        // One more kart than is tapped, unless the phase is to be cleared.
        var above = result == GameResult.Clear ? "" : "r\n";
        using var game = new Play(above + string.Join(" ", taps.ToCharArray()));

        game.TapAll(0, taps.Length);

        Assert.True((row, result) == (game.Row, game.Result), $"{because}: {game.Row} {game.Result}");
    }

    [Fact]
    public void A_match_is_told_when_its_pieces_have_come_to_rest_and_ends_the_undo()
    {
        using var game = new Play("""
            b
            r r r g
            """);
        game.TapAll(0, 2);
        var last = game.At(2, 0).Piece!;
        last.IsMoving = true;
        game.Tap(2, 0);
        Assert.Equal("", game.Row);
        Assert.EndsWith("take-r 7", game.Heard);
        game.Watcher.Heard.Clear();

        Assert.False(game.Game.UndoHandler.IsEmpty);
        game.Frame();
        Assert.True(game.Game.UndoHandler.IsEmpty);
        Assert.Equal("", game.Heard);

        last.IsMoving = false;
        game.Frame();
        Assert.Equal("gone-r0 match gone-r1 gone-r2", game.Heard);
    }

    [Fact]
    public void A_failed_phase_goes_on_with_pieces_returned_from_the_row()
    {
        using var game = new Play("""
            g b y
            r g b y p o n
            """);
        game.TapAll(0, 7);
        Assert.Equal(GameResult.Fail, game.Result);

        game.Game.ContinueGame();
        Assert.Equal(("rgby", "pon", null), (game.Row, Board.Text(game.Game.TempMemory), game.Result));

        game.TapAll(1, 3);
        Assert.Equal(("rggbbyy", GameResult.Fail), (game.Row, game.Result));
        var returned = game.Game.TempMemory[0];
        game.Game.InputTempMemory(returned);
        Assert.Equal("rggbbyy", game.Row);

        game.Game.AddExtraMemorySlot();
        game.Game.InputTempMemory(returned);
        Assert.Equal(("rggbbyyp", "on"), (game.Row, Board.Text(game.Game.TempMemory)));
    }

    /// <summary>An extra slot lengthens the row, not the room beside it.</summary>
    [Fact]
    public void Beside_the_row_there_is_room_for_seven()
    {
        using var game = new Play("r g b y p o n r");
        game.Game.AddExtraMemorySlot();
        for (var i = 0; i < 8; i++)
        {
            game.Tap(i, 0);
            game.Game.MoveToTempMemory();
        }
        Assert.Equal(("r", "rgbypon"), (game.Row, Board.Text(game.Game.TempMemory)));
    }

    [Fact]
    public void A_returned_piece_matches_when_it_comes_back()
    {
        using var game = new Play("r r r");
        game.TapAll(0, 2);
        Assert.True(game.Game.MoveToTempMemory());
        Assert.False(game.Game.MoveToTempMemory());
        game.Tap(2, 0);
        Assert.Null(game.Result);

        foreach (var piece in game.Game.TempMemory.ToArray()) game.Game.InputTempMemory(piece);

        Assert.Equal(("", GameResult.Clear), (game.Row, game.Result));
    }

    [Fact]
    public void Of_two_equal_pieces_the_one_that_was_moved_comes_back()
    {
        using var game = new Play("r r g");
        var (first, second) = (game.At(0, 0).Piece!, game.At(1, 0).Piece!);
        Assert.Equal(first, second);
        game.TapAll(0, 2);

        game.Undo();

        Assert.Same(first, Assert.Single(game.Game.Memory));
        Assert.Same(second, game.At(1, 0).Piece);
    }

    [Fact]
    public async Task All_who_wait_for_the_end_hear_it_at_once()
    {
        using var game = new Play("r");
        var heard = 0;
        async Task Wait() { await game.Game.WaitUntilGameEnd(); heard++; }
        var waiting = Task.WhenAll(Wait(), Wait());

        game.Game.Dispose();

        Assert.Equal(2, heard);
        await waiting;
        Assert.Equal(GameResult.None, game.Result);
    }
}
