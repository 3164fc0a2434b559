using System.Collections;
using Tessaro;
using Tessaro.LevelEditor;

namespace Pages;

/// <summary>Where levels are edited: the palette on the left, the board, and what concerns the level as a whole on the right.</summary>
public sealed partial class EditPage : PageHandler
{
    const string DraftKey = "EDITED_LEVEL", DraftIndexKey = "EDITED_LEVEL_INDEX";

    EditTool editTool = null!;
    EditInspector editInspector = null!;
    EditView editView = null!;
    EditPanel editPanel = null!;
    EditController? controller;

    public bool IsLoaded { get; private set; }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        Director.PlatformInitialize().Forget();
        StoreData.Initialize();
        // All of it now: the page is seen from this frame on.
        StartRoutine(CoInitialize());
    }

    // The tester's panel may come after the page.
    protected override void WhenCreated() =>
        CheatPadManager.Instance.RegisterOnCreateCheatPadObject(_ => CheatPadManager.Instance.ActivateGestureDetector(!Node.IsLive));

    protected override void WhenEnabled()
    {
        // The window of a desktop is wider than a phone, and the mouse likes the room.
        Screen.Limit = Width;
        IsLoaded = false;
        CheatPadManager.Instance.ActivateGestureDetector(false);
    }

    protected override void WhenDisabled()
    {
        KeepDraft();
        Screen.Limit = Screen.Widest;
        CheatPadManager.Instance.ActivateGestureDetector(true);
    }

    protected override void WhenQuitting() => KeepDraft();

    /// <summary>What was not saved is there again next time, however the program ends.</summary>
    void KeepDraft()
    {
        if (!IsLoaded) return;
        if (!EditInspector.IsModified) SettingsStore.Delete(DraftKey);
        else SettingsStore.Together(() =>
        {
            SettingsStore.SetInt(DraftIndexKey, editInspector.LevelIndex);
            SettingsStore.SetString(DraftKey, LevelFile.Write(new LevelData { level = controller!.CurrentLevel }));
        });
    }

    IEnumerator CoInitialize()
    {
        Debugger.Log("CoInitialize");
        LevelLoader.Initialize();
        controller = new EditController(editView, editTool);
        editView.Initialize(controller);
        editTool.Initialize(editView);
        editInspector.Initialize(controller);
        editPanel.Initialize(editInspector, controller);
        LoadFirst();
        IsLoaded = true;
        for (;; KeepDraft()) yield return Frame.Delay(1000);
    }

    void LoadFirst()
    {
        if (SettingsStore.Read(DraftKey, LevelFile.Read) is { } draft)
        {
            // By its own number: the program may have ended when another level had just been opened.
            editInspector.Show(SettingsStore.GetInt(DraftIndexKey, editInspector.LevelIndex), draft.level, isModified: true);
            return;
        }
        editInspector.LoadLevel(editInspector.LevelIndex);
        // Its file is missing or damaged.
        if (controller!.CurrentLevel == null) editInspector.NewLevel();
    }

    protected override void EachFrame() => InputKeyboard();

    void InputKeyboard()
    {
        if (Controls.WentUp("[")) editPanel.Leave(editInspector.PrevLevel);
        if (Controls.WentUp("]")) editPanel.Leave(editInspector.NextLevel);
    }

    void Play()
    {
        if (PageManager.IsChanging) return;
        var (index, phase) = LevelLoader.GetLevelPhaseIndex(editInspector.LevelIndex);
        var level = controller!.CurrentLevel.Clone();
        PageManager.Change(nameof(PlayPage), new PlayPageParam { levelIndex = index, phaseIndex = phase, fromEdit = true, edited = level });
    }
}
