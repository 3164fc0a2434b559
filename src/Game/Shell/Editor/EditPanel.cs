namespace Tessaro.LevelEditor;

/// <summary>The commands of the inspector, and how the level stands.</summary>
public sealed partial class EditPanel : Component
{
    EditInspector inspector = null!;
    EditController controller = null!;

    /// <summary>What the last check or file had to say.</summary>
    public string Report => report.Text;

    /// <summary>The designer wants to play the level as it stands.</summary>
    public event Action? PlayWanted;

    /// <summary>The last question, and the level as it stood then.</summary>
    (string Level, double At)? asked;

    public void Initialize(EditInspector inspector, EditController controller)
    {
        (this.inspector, this.controller) = (inspector, controller);
        inspector.Failed -= Say;
        inspector.Failed += Say;
    }

    protected override void EachFrame()
    {
        inspector.RefreshGemCount();
        Show();
        if (Controls.WentDown("S") && (Controls.IsHeld("Control") || Controls.WentDown("Control"))) Save();
    }

    void GoTo(string number)
    {
        if (!int.TryParse(number, out var wanted) || wanted == 0) return;
        Leave(() => inspector.LoadLevel(wanted - 1));
        if (inspector.LevelIndex != wanted - 1 && report.Text == "") Say($"There is no {wanted}.json.");
    }

    /// <summary>Edits that were not saved go with the level that is left.</summary>
    public void Leave(Action go)
    {
        if (EditInspector.IsModified && !IsSure($"{inspector.LevelIndex + 1}.json is not saved. Once more, and what was changed is dropped.")) return;
        Say("");
        go();
    }

    /// <summary>What can't be taken back is done at the second time of asking, with nothing else in between. A double click is one time.</summary>
    bool IsSure(string question)
    {
        var now = question + LevelFile.Write(new LevelData { level = controller.CurrentLevel });
        if (asked?.Level == now) return Frame.Time - asked.Value.At > Pointer.DoubleClickSeconds;
        Say(question);
        asked = (now, Frame.Time);
        return false;
    }

    void Save()
    {
        if (!inspector.SaveFile()) return;
        Check();
        report.Text = $"{inspector.LevelIndex + 1}.json is saved.\n{report.Text}";
    }

    void Check()
    {
        var faults = LevelCheck.FindFaults(controller.CurrentLevel);
        Say(faults.Count == 0 ? "The board is fair." : string.Join('\n', faults));
        report.Style = report.Style with { Color = faults.Count == 0 ? Kit.Done : Kit.Wrong };
    }

    void Say(string text)
    {
        asked = null;
        report.Text = text;
        report.Style = report.Style with { Color = Kit.Ink };
    }

    void Resize(int width, int height)
    {
        if (width is < 1 or > Constants.Width || height is < 1 or > Constants.Height) return;
        if (HasOutline && !IsSure("This makes the board a rectangle. Once more, and its outline is gone.")) return;
        Say("");
        inspector.SetBoardSize(height, width);
        EditInspector.IsModified = true;
    }

    bool HasOutline => controller.CurrentLevel.tiles.Count(tile => tile.isOpened) != controller.BoardWidthOpened * controller.BoardHeightOpened;

    void Fill()
    {
        inspector.ChangeAllEmptyInfoRandom();
        EditInspector.IsModified = true;
    }

    void SwitchColor(ColorIndex color)
    {
        var colors = controller.CurrentLevel.colorCandidates ?? [];
        inspector.SetColorCandidates(colors.Contains(color) ? colors.Where(other => other != color) : colors.Append(color).Order());
    }

    static Action Sounding(Action command) => () =>
    {
        ButtonFeedback.Play();
        command();
    };
}
