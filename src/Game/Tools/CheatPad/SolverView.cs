using System.Globalization;

namespace KestromModule.CheatPad;

/// <summary>Lets the machine play a list of levels, and says where its results go.</summary>
public sealed class SolverView : Component
{
    const string JobNumberKey = "SolverJobNumber";

    SheetNameHandler sheetNameHandler = null!;
    CheatPadInputField levels = null!, playCountText = null!;
    CheatPadToggle randomMode = null!, advanceAfterWinning = null!;
    CheatPadSliderField randomModeCount = null!, allowedMoveMultiplier = null!, speed = null!;
    PushButton solveButton = null!, stopButton = null!;
    bool isPlaying;

    public static Node Build() => Pad.View<SolverView>(view =>
    [
        Pad.Head("Results go to this sheet"),
        view.sheetNameHandler = SheetNameHandler.Build(),
        Pad.Head("What to play"),
        Pad.Beside(
            view.levels = CheatPadInputField.Build("Levels", 430, "SolverLevels"),
            view.playCountText = CheatPadInputField.Build("Times", 220, "SolverPlayCount")),
        view.advanceAfterWinning = CheatPadToggle.Build("Next level as soon as one is won", Pad.Width, "SolverAdvance"),
        view.randomMode = CheatPadToggle.Build("Only some of them, by chance", Pad.Width, "SolverRandom"),
        view.randomModeCount = CheatPadSliderField.Build("How many", 1, 100, 20, isInteger: true, key: "SolverRandomCount"),
        view.allowedMoveMultiplier = CheatPadSliderField.Build("Moves allowed", 0.5f, 5, 3, key: "SolverMoves"),
        view.speed = CheatPadSliderField.Build("Speed of the game", 0.5f, 10, 1),
        Pad.Head(""),
        Pad.Beside(
            view.solveButton = Pad.Button("SOLVE", view.OnClickSolve, 430, Tone.Green),
            view.stopButton = Pad.Button("Stop", view.OnClickStop, 220, Tone.Sky)),
    ]);

    /// <summary>Tells the sheets of a day apart.</summary>
    public static int JobNumber { get => SettingsStore.GetInt(JobNumberKey, 1); set => SettingsStore.SetInt(JobNumberKey, value); }

    CheatPadElement[] Elements =>
    [
        sheetNameHandler.CustomLabel, sheetNameHandler.OperatorName, levels, randomMode, randomModeCount, advanceAfterWinning, playCountText,
        allowedMoveMultiplier,
    ];

    protected override void WhenCreated()
    {
        playCountText.Text = "1";
        speed.Changed += _ => Frame.Speed = speed.Value;
    }

    protected override void WhenEnabled()
    {
        speed.Value = Frame.Speed;
        UpdateUI();
        if (levels.Text == "") levels.Text = $"1-{SolverManager.Instance.GetLastLevelIndex()}";
    }

    /// <summary>A run may end by itself.</summary>
    protected override void EachFrame()
    {
        if (isPlaying != SolverManager.Instance.IsActive) UpdateUI();
    }

    /// <summary>While it plays, only the speed can be changed.</summary>
    public void UpdateUI()
    {
        isPlaying = SolverManager.Instance.IsActive;
        foreach (var element in Elements) element.Interactable = !isPlaying;
        (solveButton.IsInteractable, stopButton.IsInteractable) = (!isPlaying, isPlaying);
    }

    public void OnClickSolve()
    {
        foreach (var element in Elements) element.Save();
        SettingsStore.Save();
        SolverManager.Instance.StartSolver(new SolverSetting(
            sheetNameHandler.GetSheetName(), levels.Text, randomMode.IsOn, (int)randomModeCount.Value, advanceAfterWinning.IsOn,
            int.TryParse(playCountText.Text, CultureInfo.InvariantCulture, out var plays) ? plays : 1, allowedMoveMultiplier.Value));
        JobNumber++;
        UpdateUI();
    }

    public void OnClickStop()
    {
        SolverManager.Instance.StopSolver();
        UpdateUI();
    }
}
