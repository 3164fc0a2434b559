namespace KestromModule.CheatPad;

/// Writes down every level that a tester plays by hand.
public sealed class PlayRecordView : Component
{
    CheatPadInputField sheetName = null!;
    CheatPadToggle autoRunToggle = null!;
    PushButton startButton = null!, stopButton = null!;

    public static Node Build() => Pad.View<PlayRecordView>(view =>
    [
        Pad.Head("One row for each level that is played"),
        view.sheetName = CheatPadInputField.Build("Sheet", Pad.Width),
        view.autoRunToggle = CheatPadToggle.Build("Begin by itself when the game starts", Pad.Width),
        Pad.Head(""),
        Pad.Beside(
            view.startButton = Pad.Button("RECORD", null, 430, Tone.Green),
            view.stopButton = Pad.Button("Stop", null, 220, Tone.Sky)),
    ]);

    public void UpdateUI(bool isRecording)
    {
        sheetName.Interactable = !isRecording;
        (startButton.IsInteractable, stopButton.IsInteractable) = (!isRecording, isRecording);
    }
}
