using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class LevelCheckTests
{
    [Theory]
    [InlineData("# # # v2\nr r r ?", "rgb", "")]
    [InlineData("r r b b b", "", "Red karts: 2. Take away 2 or add 1, as they leave in threes.")]
    [InlineData("# v2\n? ?", "rgb",
        "Karts without a colour of their own, those in garages included: 4. Take away 1 or add 2, as they leave in threes.")]
    [InlineData("? ? ?", "", "Karts need a colour, but the level names none to choose from.")]
    [InlineData(". .", "rgb", "There are no karts.")]
    [InlineData("r\nb\ng\ny\nr\nb\ng\ny\nr\nb\ng\ny", "", "The row fills up whatever is tried: all of 50 careful games were lost.")]
    [InlineData("r r r =", "", "There are barriers, but no key that opens them.")]
    [InlineData("r r r\n# # #", "", "Row 0 is closed, and with it the only way out.")]
    [InlineData("r t>3 r r", "", "The truck at column 1, row 0 stands on something else.")]
    [InlineData("r r r . . . . t>2", "", "The truck at column 7, row 0 reaches beyond the board.")]
    public void It_says_what_is_wrong_with_a_board(string board, string candidates, string expected) =>
        Assert.Equal(expected, string.Join(" ", LevelCheck.FindFaults(Board.Level(board, candidates))));

    [Fact]
    public void It_names_what_no_game_could_start_with()
    {
        var level = Board.Level("t>2 . v2 v2");
        level.tiles[0].entityModels[0].commonStringParam = "{";
        level.tiles[2].entityModels[0].durability = -1;
        level.tiles[3].entityModels[0].durability = 2000000000;
        Assert.Equal(
        [
            "The length of the truck at column 0, row 0 can't be read.",
            "The garage at column 2, row 0 holds -1 karts.",
            "The garage at column 3, row 0 holds 2000000000 karts.",
        ], LevelCheck.FindFaults(level));
    }

    [Fact]
    public void A_truck_longer_than_any_board_is_named_and_the_game_goes_without_it()
    {
        var level = Board.Level("r r r t^2");
        level.tiles[3].entityModels[0].commonStringParam = """{"index":-1,"length":2000000000}""";
        Assert.Equal(["The truck at column 3, row 0 reaches beyond the board."], LevelCheck.FindFaults(level));
        using var game = new Play(level);
        Assert.Null(game.At(3, 0).Piece);
    }

    [Fact]
    public void It_finds_karts_that_nothing_frees() =>
        Assert.Contains(LevelCheck.FindFaults(Board.Level("""
            r r r #
            # # # .
            """)), fault => fault.Contains("at column 0, row 1, nor 2 others"));
}
