using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class ColourTests
{
    const string Crowded = """
        ?  ?  ?  ?  ?  ?   ?  ?
        ?  >6 .  ?  ?  .   <6 ?
        ?  ?  ?  *  ?  ?   ?  ?
        ?  ?' ?  ?  ?  ?   ?' ?
        ?  ?  ?  v3 #  ?   ?  ?
        ?  ?  ?  .  #  t>2 .  ?
        ?  ?  ?  ?  ?  =   =  ?
        ?  ?  ?  ?  ?  ?   ?  ?
        """;

    [Theory]
    [InlineData(6, 3)]
    [InlineData(60, 5)]
    [InlineData(96, 9)]
    public void Colours_in_their_order_never_fill_the_row(int count, int colors)
    {
        using var host = new TestHost();
        for (var seed = 0; seed < 200; seed++)
        {
            Dice.Seed(seed);
            var queue = new ClearableColorCalculator().GenerateColorQueue(count, [.. Constants.UsableColors.Take(colors)]);
            Assert.Equal(count, queue.Count);
            var row = new Dictionary<ColorIndex, int>();
            foreach (var color in queue)
            {
                row[color] = (row.GetValueOrDefault(color) + 1) % 3;
                Assert.True(row.Values.Sum() < Controller.AllowedMemoryCount, $"seed {seed}");
            }
        }
    }

    /// <summary>Karts under boxes, a barred corner whose key has to get out first, a truck in the way, and garages from both sides.</summary>
    [Fact]
    public void A_board_can_be_cleared_with_the_colours_it_gets()
    {
        var level = Board.Level(Crowded, "roygbnp");
        for (var seed = 0; seed < 200; seed++)
        {
            using var game = new Play(level, seed);
            foreach (var tap in TapsOf(seed, level)) game.Game.Input(tap);
            Assert.True(game.Result == GameResult.Clear, $"seed {seed}\n{game.Snapshot}");
        }
    }

    [Theory]
    [InlineData("""
        ? #
        # ? ?
        """)]
    [InlineData("""
        r #
        # r r . <3
        """)]
    public void A_board_that_cannot_be_cleared_gets_any_colours_and_fails_only_whoever_builds_levels(string board)
    {
        var level = Board.Level(board);
        using var game = new Play(level);
        Assert.Null(game.Result);
        Assert.DoesNotContain('?', game.Free);
        foreach (var garage in game.Game.Tiles.Select(tile => tile.Piece).OfType<SpawnerPiece>()) Assert.Equal(garage.Durability, garage.ColorIndices.Count);

        Device.Info = Device.Info with { IsDebugBuild = true };
        game.Game.StartGame(level, isReplay: false);
        Assert.Equal(GameResult.Error, game.Result);
    }

    /// <summary>The order in which the colours were handed out: the same luck plays the same taps.</summary>
    static List<int> TapsOf(int seed, Level level)
    {
        Dice.Seed(seed);
        var count = level.tiles.SelectMany(tile => tile.entityModels)
            .Sum(model => model.index == EntityIndex.SpawnerPiece ? model.durability : model.color == ColorIndex.Random ? 1 : 0);
        new ClearableColorCalculator().GenerateColorQueue(count, [.. level.colorCandidates!]);
        return new Solver(new PickRandomAvailableNormalPieceAI(), new ColorSelectingController())
            .Solve(ClearableColorDistributor.GetSoleColorLevel(level)).tileIndices;
    }
}
