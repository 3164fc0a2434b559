using Tessaro;

namespace Fennoway.Tests.Puzzle;

/// <summary>The levels that the game ships, read as the game reads them.</summary>
public class LevelContentTests
{
    [Fact]
    public void Every_phase_of_every_level_is_there_and_fair()
    {
        using var host = new TestHost();
        KestromPlatform.Diagnostics.Debugger.SetCurrentLogLevel(KestromPlatform.Diagnostics.LogLevel.Warning);
        var faults = string.Join('\n', Indices().SelectMany(index => LevelLoader.GetData(index, "MASTER") is { } data
            ? LevelCheck.FindFaults(data.level).Select(fault => $"{Name(index)}: {fault}")
            : [$"{Name(index)} is missing."]));
        // Comparing strings would show the first words only.
        Assert.True(faults == "", faults);
        Assert.Null(LevelLoader.GetData(Indices().Count(), "MASTER"));
    }

    static IEnumerable<int> Indices()
    {
        LevelLoader.Initialize();
        return Enumerable.Range(0, LevelLoader.LevelSettings!.maxLevel * LevelLoader.PhasePerLevel);
    }

    static string Name(int index) => $"Level {index / LevelLoader.PhasePerLevel + 1}, phase {index % LevelLoader.PhasePerLevel + 1}";

    [Fact]
    public void No_phase_is_smaller_than_the_one_before()
    {
        using var host = new TestHost();
        var shrinking = Indices().Where(index => index % LevelLoader.PhasePerLevel > 0 && Karts(index) < Karts(index - 1)).Select(Name);
        Assert.Equal("", string.Join('\n', shrinking));
    }

    static int Karts(int index) => LevelLoader.GetLevel(index).tiles.SelectMany(tile => tile.entityModels)
        .Sum(model => model.index switch { EntityIndex.NormalPiece => 1, EntityIndex.SpawnerPiece => model.durability, _ => 0 });

    /// <summary>Three colours never fill seven slots.</summary>
    [Fact]
    public void The_first_level_cannot_be_lost()
    {
        using var host = new TestHost();
        for (var phase = 0; phase < LevelLoader.PhasePerLevel; phase++)
        {
            var level = LevelLoader.GetLevel(phase);
            var fixedColors = level.tiles.SelectMany(tile => tile.entityModels).Select(model => model.color).Where(color => color < ColorIndex.End);
            Assert.InRange(fixedColors.Union(level.colorCandidates ?? []).Count(), 1, 3);
        }
    }

    /// <summary>The first game shows which karts to tap; they must be there, free in that order, and match.</summary>
    [Fact]
    public void The_first_karts_match_in_the_order_that_the_tutorial_shows()
    {
        using var game = Open("MASTER", 1, 1);
        foreach (var x in new[] { 5, 6 })
        {
            var color = game.At(x, 1).Piece!.Color;
            for (var y = 1; y <= 3; y++)
            {
                Assert.Equal(color, game.At(x, y).Piece!.Color);
                game.Tap(x, y);
                Assert.Equal(y % 3, game.Row.Length);
            }
        }
    }

    /// <summary>New pieces stand where their tutorials point.</summary>
    [Theory]
    [InlineData("MASTER", 1, 2, "2,2 free")]
    [InlineData("MASTER", 2, 1, "4,2 SinkerPiece", "6,2 free")]
    [InlineData("MASTER", 3, 1, "4,2 SpawnerPiece", "4,1 free")]
    [InlineData("MASTER", 7, 1, "2..5,0..2 VisibleCover")]
    [InlineData("MASTER", 21, 1, "4,2 LockPanel", "7,4 LockPanel")]
    [InlineData("MASTER", 41, 1, "3,2 SinkerPiece", "6,2 free", "7,2 free")]
    [InlineData("MASTER", 101, 1, "2..4,1..3 InvisibleCover")]
    [InlineData("A", 61, 1, "2..4,1..3 InvisibleCover")]
    public void A_tutorial_finds_its_pieces(string set, int level, int phase, params string[] expected)
    {
        using var game = Open(set, level, phase);
        foreach (var expectation in expected)
        {
            var (area, what) = (expectation.Split(' ')[0].Split(','), expectation.Split(' ')[1]);
            var tiles = game.Game.Tiles.Where(tile => IsIn(area[0], tile.X) && IsIn(area[1], tile.Y));
            Assert.True(tiles.Any(tile => what == "free" ? game.Game.CanTouch(tile) : tile.Entities.Values.Any(entity => entity.GetType().Name == what)), expectation);
        }
    }

    /// <summary>Each kind first appears where its tutorial explains it.</summary>
    [Fact]
    public void New_pieces_come_one_at_a_time()
    {
        using var host = new TestHost();
        var firsts = new Dictionary<string, int>();
        foreach (var index in Indices())
            foreach (var model in LevelLoader.GetLevel(index).tiles.SelectMany(tile => tile.entityModels))
                firsts.TryAdd(model.index == EntityIndex.SinkerPiece ? $"truck {new SinkerPiece(model).Length}" : model.index.ToString(), index);

        Assert.Equal(
            "NormalPiece 1-1, truck 2 2-1, SpawnerPiece 3-1, VisibleCover 7-1, LockPanel 21-1, truck 3 41-1, InvisibleCover 101-1",
            string.Join(", ", firsts.Select(first => $"{first.Key} {first.Value / 3 + 1}-{first.Value % 3 + 1}")));
    }

    static Play Open(string set, int level, int phase)
    {
        // Each play has a host of its own; the one that reads the level must be gone by then.
        Level board;
        using (new TestHost()) board = LevelLoader.GetData(LevelLoader.GetLevelIndex(level - 1, phase - 1), set)!.level;
        return new Play(board);
    }

    static bool IsIn(string range, int value)
    {
        var ends = range.Split("..").Select(int.Parse).ToArray();
        return value >= ends[0] && value <= ends[^1];
    }
}
