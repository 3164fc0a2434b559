using System.Text;
using System.Text.Json;
using KestromModule.DataSetManager;

namespace Tessaro;

/// <summary>Finds the board of a phase. A combined index counts phases over all levels: level · 3 + phase; its file is numbered from 1.</summary>
public static class LevelLoader
{
    public const int PhasePerLevel = 3;
    const string Folder = "/000_NORMAL/000_NORMAL";

    sealed class State
    {
        public int Phase;
        public LevelSettings? Settings;
        /// <summary>A level stays the same object while the game runs: the editor keeps its changes in it.</summary>
        public readonly Dictionary<string, LevelData> Loaded = [];
        /// <summary>What is wrong with them, by their names.</summary>
        public readonly Dictionary<string, string> Damaged = [];
    }

    static State My => Run.Get<State>();

    public static int CurrentPhaseIndex => My.Phase;
    public static LevelSettings? LevelSettings => My.Settings;

    public static void Initialize() => My.Settings = Resources.Json<LevelSettings>("levels/LevelSettings.json");

    public static string GetResourcesLoadPath(string? postfix = null) => PostfixOrCurrent(postfix) + Folder;
    public static string GetSavePath(string? postfix = null) => "Assets/Data/Resources/" + PostfixOrCurrent(postfix) + Folder;

    /// <summary>None where there is no file. One that is damaged is named by the exception.</summary>
    public static LevelData? GetData(int levelIndex, string? postfix = null)
    {
        var name = FileOf(levelIndex, postfix);
        if (My.Loaded.TryGetValue(name, out var data)) return data;
        if (Resources.Text(name) is not { } text) return null;
        try
        {
            data = LevelFile.Read(text);
            if (LevelCheck.FindTileFaults(data.level.tiles).FirstOrDefault() is { } fault) throw new JsonException(fault);
            return My.Loaded[name] = data;
        }
        catch (JsonException e) { throw new JsonException($"The game's file {name} is damaged: {e.Message}", e); }
    }

    public static bool HasFile(int levelIndex) => File.Exists(Resources.PathOf(FileOf(levelIndex)));

    /// <summary>What was loaded before stays as it is.</summary>
    public static void WriteFile(int levelIndex, Level level)
    {
        var name = FileOf(levelIndex);
        new Disk().Replace(Resources.PathOf(name), Encoding.UTF8.GetBytes(LevelFile.Write(new LevelData { level = level })));
        My.Damaged.Remove(name);
    }

    static string FileOf(int levelIndex, string? postfix = null) => $"levels/{GetResourcesLoadPath(postfix)}/{levelIndex + 1}.json";

    /// <summary>The player's set, else the master set, else the same phase of the level before. Without any of them the game ends.</summary>
    public static Level GetLevel(int levelIndex)
    {
        for (var i = levelIndex; i >= 0; i -= PhasePerLevel)
            if ((Find(i) ?? Find(i, DataSetManager.MasterSetName)) is { } data) return data.level;
        var why = $"There is no level {levelIndex + 1} in {GetResourcesLoadPath()}, nor any before it that could stand in";
        App.Fail(string.Join('\n', [.. My.Damaged.Values, why]));
        throw new FileNotFoundException(why);
    }

    /// <summary>One that can't be read is told once, and counts as missing.</summary>
    static LevelData? Find(int levelIndex, string? postfix = null)
    {
        var name = FileOf(levelIndex, postfix);
        if (My.Damaged.ContainsKey(name)) return null;
        try { return GetData(levelIndex, postfix); }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error(My.Damaged[name] = e.Message);
            return null;
        }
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
