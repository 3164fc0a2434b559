using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class RowTests
{
    [Theory]
    [InlineData("rggr", "rrgg", null, "a piece stands behind the last of its colour")]
    [InlineData("rgb", "rgb", null, "a new colour stands at the end")]
    [InlineData("rrgr", "g", null, "three of a colour leave the row, the others close up")]
    [InlineData("rgbypon", "rgbypon", GameResult.Fail, "seven different karts fill the row and the phase fails")]
    [InlineData("rrgbypr", "gbyp", null, "a match in the seventh slot is no failure")]
    [InlineData("rgrgrg", "", GameResult.Clear, "an empty board and an empty row clear the phase")]
    public void What_the_row_does(string taps, string row, GameResult? result, string because)
    {
        // One more kart than is tapped, unless the phase is to be cleared.
        var above = result == GameResult.Clear ? "" : "r\n";
        using var game = new Play(above + string.Join(" ", taps.ToCharArray()));

        for (var x = 0; x < taps.Length; x++) game.Tap(x, 0);

        Assert.True((row, result) == (game.Row, game.Result), $"{because}: {game.Row} {game.Result}");
    }

    [Fact]
    public void A_match_is_told_when_its_pieces_have_come_to_rest_and_forgets_the_moves()
    {
        using var game = new Play("""
            b
            r r r g
            """);
        game.Tap(0, 0);
        game.Tap(1, 0);
        var last = game.At(2, 0).Piece!;
        last.IsMoving = true;
        game.Tap(2, 0);
        Assert.Equal("", game.Row);
        Assert.False(game.Game.UndoHandler.IsEmpty);
        game.Watcher.Heard.Clear();

        game.Frames(3);
        Assert.Equal("", game.Heard);
        Assert.True(game.Game.UndoHandler.IsEmpty);

        last.IsMoving = false;
        game.Frames();
        Assert.Equal("gone-r0 match gone-r1 gone-r2", game.Heard);
    }

}
