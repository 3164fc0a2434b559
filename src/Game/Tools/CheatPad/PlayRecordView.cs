namespace KestromModule.CheatPad;

/// <summary>Writes down every level that a tester plays by hand.</summary>
public sealed class PlayRecordView : Component
{
    CheatPadInputField sheetName = null!;
    CheatPadToggle autoRunToggle = null!;
    PushButton startButton = null!, stopButton = null!;

    public static Node Build() => Pad.View<PlayRecordView>(view =>
    [
        Pad.Head("One row for each level that is played"),
        view.sheetName = CheatPadInputField.Build("Sheet", Pad.Width),
        view.autoRunToggle = CheatPadToggle.Build("Begin by itself when the game starts", Pad.Width, onChange: view.SetAutoRun),
        Pad.Head(""),
        Pad.Beside(
            view.startButton = Pad.Button("RECORD", view.OnClickStartRecord, 430, Tone.Green),
            view.stopButton = Pad.Button("Stop", view.OnClickStopRecord, 220, Tone.Sky)),
    ]);

    static PlayRecordManager Manager => PlayRecordManager.Instance;

    protected override void WhenCreated()
    {
        sheetName.Text = Manager.SheetName == "" ? Manager.DefaultSheetName : Manager.SheetName;
        sheetName.Changed += name => Manager.SheetName = name;
    }

    protected override void WhenEnabled() => UpdateUI();

    public void UpdateUI()
    {
        sheetName.Interactable = startButton.IsInteractable = !Manager.IsActive;
        stopButton.IsInteractable = Manager.IsActive;
        autoRunToggle.SetQuietly(Manager.AutoRun);
    }

    void SetAutoRun(bool isOn)
    {
        Manager.AutoRun = isOn;
        if (isOn && !Manager.IsActive && sheetName.Text != "") OnClickStartRecord();
    }

    public void OnClickStartRecord()
    {
        Manager.StartRecord(sheetName.Text);
        UpdateUI();
    }

    public void OnClickStopRecord()
    {
        Manager.StopRecord();
        UpdateUI();
    }
}
