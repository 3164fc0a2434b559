using System.Text.Json;
using KestromModule.DataSetManager;

namespace Tessaro;

/// <summary>Leads from level to level, and changes what concerns a level as a whole. Levels count from 0 here, their files from 1.</summary>
public sealed class EditInspector : Component
{
    sealed class State { public bool IsModified; }

    /// <summary>The level differs from what was loaded or saved last.</summary>
    public static bool IsModified { get => Run.Get<State>().IsModified; set => Run.Get<State>().IsModified = value; }

    /// <summary>Kept for the next time.</summary>
    public int LevelIndex
    {
        get => SettingsStore.GetInt(Constants.LevelIndexPrefsKey);
        private set
        {
            SettingsStore.SetInt(Constants.LevelIndexPrefsKey, value);
            SettingsStore.Save();
        }
    }
    public bool IsHardLevel { get; private set; }
    /// <summary>The karts that the level brings, those in garages included.</summary>
    public int GemCount { get; private set; }
    public List<ColorIndex> ColorCandidates { get; private set; } = [];
    public IEditInspectorEventListener? Controller { get; private set; }
    public EditLevelValidator Validator { get; private set; } = new();

    /// <summary>A file could not be read or written; the sentence names it.</summary>
    public event Action<string>? Failed;

    public void Initialize(IEditInspectorEventListener gameController) => (Controller, Validator) = (gameController, new EditLevelValidator());

    /// <summary>Where there is none, the one before it. Edits that were not saved are dropped.</summary>
    public void LoadLevel(int levelIndex)
    {
        var index = LevelLoader.HasFile(levelIndex) ? levelIndex : levelIndex - 1;
        try
        {
            if (LevelLoader.GetData(index) is not { } data) return;
            Show(index, data.level);
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Failed?.Invoke($"{index + 1}.json can't be read, and is left as it is. {(e.InnerException ?? e).Message}");
        }
    }

    public void Show(int index, Level level, bool isModified = false)
    {
        Controller?.LoadLevel(level.Clone());
        ColorCandidates = [.. Controller?.CurrentLevel?.colorCandidates ?? []];
        (LevelIndex, IsHardLevel, IsModified) = (index, level.isHard, isModified);
        RefreshGemCount();
    }

    public void NextLevel() => LoadLevel(LevelIndex + 1);
    public void PrevLevel() { if (LevelIndex > 0) LoadLevel(LevelIndex - 1); }
    public void ResetLevel() => LoadLevel(LevelIndex);

    public void NewLevel()
    {
        LevelIndex = FindEmptyNumber() - 1;
        Controller?.MakeLevel1();
        RefreshGemCount();
        ColorCandidates = [.. Controller?.CurrentLevel?.colorCandidates ?? []];
        (IsHardLevel, IsModified) = (false, true);
    }

    /// <summary>In the master set the first one after the level that is edited, in the others the first one at all.</summary>
    public int FindEmptyNumber()
    {
        var number = DataSetManager.GetPostfix() == DataSetManager.MasterSetName ? LevelIndex + 2 : 1;
        while (LevelLoader.HasFile(number - 1)) number++;
        return number;
    }

    /// <summary>For this run of the program: the level is played like this from now on.</summary>
    public void SaveLevel()
    {
        if (Controller?.CurrentLevel is not { } level || LevelLoader.GetData(LevelIndex) is not { } data) return;
        data.level = level.Clone();
        IsModified = false;
    }

    /// <summary>Writes the level into its file. False when that fails.</summary>
    public bool SaveFile()
    {
        if (Controller?.CurrentLevel is not { } level) return false;
        try
        {
            LevelLoader.WriteFile(LevelIndex, level);
            SaveLevel();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Failed?.Invoke($"{LevelIndex + 1}.json can't be written. {e.Message}");
            return false;
        }
    }

    /// <summary>Levels are deleted by hand.</summary>
    public void DeleteLevel() { }

    public void SetColorCandidates(IEnumerable<ColorIndex> colorCandidates)
    {
        Controller?.SetColorCandidates([.. colorCandidates]);
        IsModified = true;
    }

    public void SetHardLevel(bool isHardLevel)
    {
        IsHardLevel = isHardLevel;
        if (Controller?.CurrentLevel is { } level) level.isHard = isHardLevel;
        IsModified = true;
    }

    public void SetBoardSize(int boardHeight, int boardWidth) => Controller?.ResizeBoard(boardHeight, boardWidth);
    public void ChangeAllEmptyInfoRandom() => Controller?.ChangeAllEmptyInfoRandom();

    public bool CheckValidate() => ValidateRandomColor();
    public bool ValidateRandomColor() => Controller?.CurrentLevel is { } level && Validator.Validate(level);
    public bool ValidateSinker() => Controller?.CurrentLevel is { } level && Validator.ValidateSinker(level);

    public void RefreshGemCount()
    {
        if (Controller?.CurrentLevel is { } level) GemCount = level.tiles.Sum(CountKarts);
    }

    static int CountKarts(TileModel tile) => tile.entityModels.Find(model => model.layer == Layer.Piece) switch
    {
        null => 0,
        { color: ColorIndex.Random or (>= ColorIndex.Red and <= ColorIndex.Brown) } => 1,
        { index: EntityIndex.SpawnerPiece } garage => garage.durability,
        _ => 0,
    };

    /// <summary>The name under which the maker's other tools know a level.</summary>
    public static string GetFileName(int levelNumber) => $"{LevelLoader.GetSavePath()}/{levelNumber}.asset";
}
