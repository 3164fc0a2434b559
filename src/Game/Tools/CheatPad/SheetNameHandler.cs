namespace KestromModule.CheatPad;

/// Puts the name of the result sheet together from its parts.
public sealed class SheetNameHandler : Component
{
    Label sheetName = null!;
    CheatPadInputField date = null!, jobNumber = null!, customLabel = null!, operatorName = null!;

    public CheatPadInputField CustomLabel => customLabel;
    public CheatPadInputField OperatorName => operatorName;

    /// Three lines.
    public static SheetNameHandler Build()
    {
        var lines = Kit.Box(Pad.Width, 3 * Pad.Height + 2 * Pad.Gap);
        lines.Add<VerticalLayout>(layout => layout.Spacing = Pad.Gap);
        return lines.Add<SheetNameHandler>(own => lines.Holds(
            Pad.Field(Pad.Width, Pad.Height, Pad.Line).Holds(own.sheetName = Kit.Bold("", 30, Color.White, room: Pad.Width - 36)),
            Pad.Beside(own.date = CheatPadInputField.Build("Date"), own.jobNumber = CheatPadInputField.Build("Job")),
            Pad.Beside(
                own.customLabel = CheatPadInputField.Build("Label", key: "SolverLabel"),
                own.operatorName = CheatPadInputField.Build("By", key: "SolverOperator"))));
    }

    public void UpdateSheetName() => sheetName.Text = $"{date.Text}#{jobNumber.Text}&{customLabel.Text}@{operatorName.Text}";
}
