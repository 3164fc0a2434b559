namespace KestromModule.CheatPad;

/// Lets the machine play a list of levels, and says where its results go.
public sealed class SolverView : Component
{
    SheetNameHandler sheetNameHandler = null!;
    CheatPadInputField levels = null!, playCountText = null!;
    CheatPadToggle randomMode = null!, advanceAfterWinning = null!;
    CheatPadSliderField randomModeCount = null!, allowedMoveMultiplier = null!, speed = null!;
    PushButton solveButton = null!, stopButton = null!;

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
        view.randomModeCount = CheatPadSliderField.Build("How many", 1, 100, isInteger: true, key: "SolverRandomCount"),
        view.allowedMoveMultiplier = CheatPadSliderField.Build("Moves allowed", 0.5f, 5, key: "SolverMoves"),
        view.speed = CheatPadSliderField.Build("Speed of the game", 0.5f, 10),
        Pad.Head(""),
        Pad.Beside(
            view.solveButton = Pad.Button("SOLVE", null, 430, Tone.Green),
            view.stopButton = Pad.Button("Stop", null, 220, Tone.Sky)),
    ]);

    CheatPadElement[] Elements =>
    [
        sheetNameHandler.CustomLabel, sheetNameHandler.OperatorName, levels, randomMode, randomModeCount, advanceAfterWinning, playCountText,
        allowedMoveMultiplier,
    ];

    /// While it plays, only the speed can be changed.
    public void UpdateUI(bool isPlaying)
    {
        foreach (var element in Elements) element.Interactable = !isPlaying;
        (solveButton.IsInteractable, stopButton.IsInteractable) = (!isPlaying, isPlaying);
    }
}
