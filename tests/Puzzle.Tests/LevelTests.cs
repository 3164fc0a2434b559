using KestromModule.DataSetManager;
using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class LevelTests
{
    /// <summary>Level files of a test's own.</summary>
    sealed class Levels : IDisposable
    {
        readonly TestHost host = new();
        readonly string folder = Directory.CreateTempSubdirectory("levels").FullName;

        public Levels() => Resources.Folder = folder;

        public IEnumerable<string> Failures => host.Failures;

        public void Save(int number, string board, string set = DataSetManager.MasterSetName) =>
            Save($"{set}/000_NORMAL/000_NORMAL/{number}", LevelFile.Write(new LevelData { level = Board.Level(board) }));

        public void Save(string name, string text)
        {
            var file = Path.Combine(folder, "levels", name + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }

        public void Dispose()
        {
            host.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void A_level_file_gives_back_what_was_written()
    {
        var level = Board.Level("""
            r b' ? # v3
            * =  @ . t<2
            """, "ry");
        level.isHard = true;

        var text = LevelFile.Write(new LevelData { level = level });
        var read = LevelFile.Read(text).level;

        Assert.Equal(text, LevelFile.Write(new LevelData { level = read }));
        Assert.Equal(level.colorCandidates, read.colorCandidates);
        Assert.True(read.isHard);
        Assert.False(read.tiles[3 + 8].isOpened);
        var (garage, truck) = (read.tiles[4 + 8].entityModels[0], read.tiles[4].entityModels[0]);
        Assert.Equal((EntityIndex.SpawnerPiece, ColorIndex.None, 3, 2), (garage.index, garage.color, garage.durability, garage.commonIntParam));
        Assert.Equal((-1, "{\"index\":-1,\"length\":2}"), (truck.durability, truck.commonStringParam));
    }

    static string Piece(int index) => Board.Text(LevelLoader.GetLevel(index).tiles[0].Entities);

    [Fact]
    public void A_players_own_set_takes_what_it_lacks_from_the_master_set()
    {
        using var levels = new Levels();
        levels.Save(1, "r");
        levels.Save(4, "g");
        levels.Save(1, "b", set: "A");
        DataSetManager.SetDataSet(new DataSet { postfix = "A" });
        Assert.Equal("b g", $"{Piece(0)} {Piece(3)}");
    }

    [Fact]
    public void A_missing_level_is_stood_in_for_by_the_same_phase_of_one_before()
    {
        using var levels = new Levels();
        levels.Save(1, "r");
        levels.Save(2, "g");
        levels.Save(4, "b");
        levels.Save("LevelSettings", """{"maxLevel": 2}""");
        LevelLoader.Initialize();
        Assert.Equal(2, LevelLoader.LevelSettings!.maxLevel);

        Assert.Equal("r b b g", string.Join(" ", Piece(0), Piece(3), Piece(9), Piece(10)));
        Assert.Contains("level 3 ", Assert.Throws<FileNotFoundException>(() => LevelLoader.GetLevel(2)).Message);
    }

    [Theory]
    [InlineData("{ half a fi")]
    [InlineData("{}")]
    [InlineData("""{"level":{}}""")]
    [InlineData("""{"level":{"tiles":[]}}""")]
    [InlineData("""{"level":{"tiles":[{"entityModels":[null]}]}}""")]
    public void A_damaged_level_is_named_once_and_counts_as_missing(string text)
    {
        using var levels = new Levels();
        levels.Save(1, "r");
        levels.Save("MASTER/000_NORMAL/000_NORMAL/4", text);

        Assert.Equal("r r", $"{Piece(3)} {Piece(3)}");
        Assert.Contains("/4.json is damaged", Assert.Single(levels.Failures, line => line.Contains("damaged")));

        LevelLoader.WriteFile(3, Board.Level("b"));
        Assert.Equal("b", Piece(3));
    }

    [Fact]
    public void A_combined_index_tells_level_and_phase()
    {
        using var host = new TestHost();
        Assert.Equal((2, 1), LevelLoader.GetLevelPhaseIndex(7));
        Assert.Equal(1, LevelLoader.CurrentPhaseIndex);
        Assert.Equal(7, LevelLoader.GetLevelIndex(2, 1));
    }
}
