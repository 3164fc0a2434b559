using System.Collections;
using Tessaro;
using Tessaro.LevelEditor;

namespace Pages;

/// <summary>Where levels are edited: the palette on the left, the board, and what concerns the level as a whole on the right.</summary>
public sealed partial class EditPage : PageHandler
{
    const string DraftKey = "EDITED_LEVEL";

    EditTool editTool = null!;
    EditInspector editInspector = null!;
    EditView editView = null!;
    EditPanel editPanel = null!;
    EditController? controller;
    /// <summary>The level that is being played comes back as it was left, also when it has no file yet.</summary>
    (int Index, Level Level, bool IsModified)? played;

    public bool IsLoaded { get; private set; }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        Director.PlatformInitialize().Forget();
        StoreData.Initialize();
    }

    protected override void WhenCreated()
    {
        App.Quitting += KeepDraft;
        // The tester's panel may come after the page.
        CheatPadManager.Instance.RegisterOnCreateCheatPadObject(_ => CheatPadManager.Instance.ActivateGestureDetector(!Node.IsLive));
    }

    protected override void WhenDestroyed() => App.Quitting -= KeepDraft;

    /// <summary>What was not saved is there again next time, also when the window is closed while it is played.</summary>
    void KeepDraft()
    {
        var (level, isModified) = played is { } left ? (left.Level, left.IsModified) : (controller?.CurrentLevel, EditInspector.IsModified);
        if (isModified && level != null) SettingsStore.SetString(DraftKey, LevelFile.Write(new LevelData { level = level }));
    }

    protected override void WhenEnabled()
    {
        // The window of a desktop is wider than a phone, and the mouse likes the room.
        Screen.Limit = Width;
        IsLoaded = false;
        StartRoutine(CoInitialize());
        CheatPadManager.Instance.ActivateGestureDetector(false);
    }

    protected override void WhenDisabled()
    {
        Screen.Limit = Screen.Widest;
        CheatPadManager.Instance.ActivateGestureDetector(true);
    }

    IEnumerator CoInitialize()
    {
        Debugger.Log("CoInitialize");
        yield return null;
        yield return null;
        LevelLoader.Initialize();
        controller = new EditController(editView, editTool);
        editView.Initialize(controller);
        editTool.Initialize(editView);
        editInspector.Initialize(controller);
        editPanel.Initialize(editInspector, controller);
        yield return null;
        LoadFirst();
        IsLoaded = true;
    }

    void LoadFirst()
    {
        if (played is { } back)
        {
            editInspector.Show(back.Index, back.Level, back.IsModified);
            played = null;
            return;
        }
        if (SettingsStore.Read(DraftKey, LevelFile.Read) is { } draft)
        {
            editInspector.Show(editInspector.LevelIndex, draft.level, isModified: true);
            SettingsStore.Delete(DraftKey);
            return;
        }
        editInspector.LoadLevel(editInspector.LevelIndex);
        // Its file is missing or damaged.
        if (controller!.CurrentLevel == null) editInspector.NewLevel();
    }

    protected override void EachFrame()
    {
        if (IsLoaded) InputKeyboard();
    }

    void InputKeyboard()
    {
        if (Controls.WentUp("[")) editPanel.Leave(editInspector.PrevLevel);
        if (Controls.WentUp("]")) editPanel.Leave(editInspector.NextLevel);
    }

    void Play()
    {
        if (!IsLoaded || PageManager.IsChanging) return;
        var level = controller!.CurrentLevel.Clone();
        played = (editInspector.LevelIndex, level, EditInspector.IsModified);
        var (index, phase) = LevelLoader.GetLevelPhaseIndex(editInspector.LevelIndex);
        PageManager.Change(nameof(PlayPage), new PlayPageParam { levelIndex = index, phaseIndex = phase, fromEdit = true, edited = level });
    }
}
