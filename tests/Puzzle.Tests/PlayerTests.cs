using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class PlayerTests
{
    [Theory]
    [InlineData("""
        v1
        g b r r b b g g
        """, 0, "the last red shows in the garage's window, behind one green")]
    [InlineData("""
        r
        g b r r b b g g
        """, 0, "the last red stands behind one green")]
    [InlineData("""
        r # # # # # # #
        b # # # # # # #
        b # # # # # # #
        b g r r g b g .
        """, 1, "the last red is out of sight: the greens can leave at once")]
    public void A_careful_player_plans_the_match_that_leaves_the_row_emptiest(string board, int tap, string because)
    {
        using var game = new Play(board, "r");
        game.Tap(2, 0);
        game.Tap(3, 0);
        Assert.Equal("rr", game.Row);

        Assert.True(tap == new CarefulPlayer().GetIndexToInput(game.Game), because);
    }
}
