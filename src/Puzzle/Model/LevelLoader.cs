using System.Text;
using KestromModule.DataSetManager;

namespace Tessaro;

/// Finds the board of a phase. A combined index counts phases over all levels: level · 3 + phase; its file is numbered from 1.
public static class LevelLoader
{
    public const int PhasePerLevel = 3;
    const string Folder = "/000_NORMAL/000_NORMAL";

    sealed class State
    {
        public int Phase;
        public LevelSettings? Settings;
        /// A level stays the same object while the game runs: the editor keeps its changes in it.
        public readonly Dictionary<string, LevelData> Loaded = [];
    }

    static State My => Run.Get<State>();

    public static int CurrentPhaseIndex => My.Phase;
    public static LevelSettings? LevelSettings => My.Settings;

    public static void Initialize() => My.Settings = Resources.Json<LevelSettings>("levels/LevelSettings.json");

    public static string GetResourcesLoadPath(string? postfix = null) => PostfixOrCurrent(postfix) + Folder;
    public static string GetSavePath(string? postfix = null) => "Assets/Data/Resources/" + PostfixOrCurrent(postfix) + Folder;

    public static LevelData? GetData(int levelIndex, string? postfix = null)
    {
        var name = FileOf(levelIndex, postfix);
        if (My.Loaded.TryGetValue(name, out var data)) return data;
        if (Resources.Text(name) is not { } text) return null;
        return My.Loaded[name] = LevelFile.Read(text);
    }

    public static bool HasFile(int levelIndex) => File.Exists(Resources.PathOf(FileOf(levelIndex)));

    /// What was loaded before stays as it is.
    public static void WriteFile(int levelIndex, Level level) =>
        new Disk().Replace(Resources.PathOf(FileOf(levelIndex)), Encoding.UTF8.GetBytes(LevelFile.Write(new LevelData { level = level })));

    static string FileOf(int levelIndex, string? postfix = null) => $"levels/{GetResourcesLoadPath(postfix)}/{levelIndex + 1}.json";

    /// The player's set, else the master set, else the same phase of the level before.
    public static Level GetLevel(int levelIndex)
    {
        for (var i = levelIndex; i >= 0; i -= PhasePerLevel)
            if ((GetData(i) ?? GetData(i, DataSetManager.MasterSetName)) is { } data) return data.level;
        throw new FileNotFoundException($"There is no level {levelIndex + 1} in {GetResourcesLoadPath()}, nor any before it that could stand in");
    }

    public static int GetLevelIndex(int levelIndex) => levelIndex * PhasePerLevel;
    public static int GetLevelIndex(int levelIndex, int phaseIndex) => levelIndex * PhasePerLevel + phaseIndex;

    public static (int Level, int Phase) GetLevelPhaseIndex(int _levelIndex)
    {
        SetPhaseIndex(_levelIndex % PhasePerLevel);
        return (_levelIndex / PhasePerLevel, CurrentPhaseIndex);
    }

    public static void SetPhaseIndex(int phaseIndex) => My.Phase = phaseIndex;

    static string PostfixOrCurrent(string? postfix) => string.IsNullOrEmpty(postfix) ? DataSetManager.GetPostfix() : postfix;
}
