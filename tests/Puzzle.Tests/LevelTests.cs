using Fennoway.Testing;
using Tessaro;

namespace Fennoway.Tests.Puzzle;

public sealed class LevelTests : IDisposable
{
    readonly TestHost host = new();
    readonly string folder = Directory.CreateTempSubdirectory("levels").FullName;

    public LevelTests() => Resources.Folder = folder;

    void Save(string set, int number, string board)
    {
        var path = Path.Combine(folder, "levels", LevelLoader.GetResourcesLoadPath(set));
        Directory.CreateDirectory(path);
        File.WriteAllText(Path.Combine(path, $"{number}.json"), LevelFile.Write(new LevelData { level = Board.Level(board) }));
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

    [Fact]
    public void A_missing_level_is_stood_in_for_by_the_same_phase_of_one_before()
    {
        Save("MASTER", 1, "r");
        Save("MASTER", 2, "g");
        Save("MASTER", 4, "b");
        File.WriteAllText(Path.Combine(folder, "levels", "LevelSettings.json"), """{"maxLevel": 2}""");
        LevelLoader.Initialize();
        Assert.Equal(2, LevelLoader.LevelSettings!.maxLevel);

        string Piece(int index) => Board.Text(LevelLoader.GetLevel(index).tiles[0].Entities);
        Assert.Equal("r b b g", string.Join(" ", Piece(0), Piece(3), Piece(9), Piece(10)));
        Assert.Contains("level 3 ", Assert.Throws<FileNotFoundException>(() => LevelLoader.GetLevel(2)).Message);
    }

    [Fact]
    public void A_combined_index_tells_level_and_phase()
    {
        Assert.Equal((2, 1), LevelLoader.GetLevelPhaseIndex(7));
        Assert.Equal(1, LevelLoader.CurrentPhaseIndex);
        Assert.Equal(7, LevelLoader.GetLevelIndex(2, 1));
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
