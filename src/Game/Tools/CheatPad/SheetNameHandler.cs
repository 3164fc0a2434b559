using System.Globalization;

namespace KestromModule.CheatPad;

/// <summary>Puts the name of the result sheet together from its parts.</summary>
public sealed class SheetNameHandler : Component
{
    Label sheetName = null!;
    CheatPadInputField date = null!, jobNumber = null!, customLabel = null!, operatorName = null!;

    public CheatPadInputField CustomLabel => customLabel;
    public CheatPadInputField OperatorName => operatorName;

    /// <summary>Three lines.</summary>
    public static SheetNameHandler Build()
    {
        var lines = Kit.Box(Pad.Width, 3 * Pad.Height + 2 * Pad.Gap);
        lines.Add<VerticalLayout>(layout => layout.Spacing = Pad.Gap);
        var handler = lines.Add<SheetNameHandler>(own => lines.Holds(
            Pad.Field(Pad.Width, Pad.Height, Pad.Line).Holds(own.sheetName = Kit.Bold("", 30, Color.White, room: Pad.Width - 36)),
            Pad.Beside(own.date = CheatPadInputField.Build("Date"), own.jobNumber = CheatPadInputField.Build("Job")),
            Pad.Beside(
                own.customLabel = CheatPadInputField.Build("Label", key: "SolverLabel"),
                own.operatorName = CheatPadInputField.Build("By", key: "SolverOperator"))));
        handler.jobNumber.Finished += _ => handler.UpdateJobNumber();
        foreach (var part in (ReadOnlySpan<CheatPadInputField>)[handler.date, handler.jobNumber, handler.customLabel, handler.operatorName])
            part.Finished += _ => handler.UpdateSheetName();
        return handler;
    }

    protected override void WhenStarted() => date.Text = Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>The other parts have their values a frame later.</summary>
    protected override void WhenEnabled()
    {
        jobNumber.Text = $"{SolverView.JobNumber}";
        TaskManager.DoNextFrame(UpdateSheetName);
    }

    public string GetSheetName() => sheetName.Text;

    void UpdateJobNumber()
    {
        if (int.TryParse(jobNumber.Text, CultureInfo.InvariantCulture, out var number)) SolverView.JobNumber = number;
    }

    public void UpdateSheetName() => sheetName.Text = $"{date.Text}#{jobNumber.Text}&{customLabel.Text}@{operatorName.Text}";
}
