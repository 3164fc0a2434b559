namespace Fennoway.Game;

/// <summary>A booster to start a level with: its badge tells the state.</summary>
public sealed class BoosterButton : Component
{
    public PushButton Button { get; set; } = null!;
    public Label Name { get; set; } = null!;
    /// <summary>The green ring around what is taken along.</summary>
    public Node Ring { get; set; } = null!;
    /// <summary>The booster's own sign, and the padlock in its place.</summary>
    public Node Sign { get; set; } = null!;
    public Node Lock { get; set; } = null!;
    public Plaque Count { get; set; } = null!;
    public Node Tick { get; set; } = null!;
    public Node Plus { get; set; } = null!;
    public Node Free { get; set; } = null!;
    public Plaque Opens { get; set; } = null!;

    /// <summary>Number: how many the player has, or the level that unlocks it.</summary>
    public void Show(BoosterState state, int number = 0)
    {
        var locked = state == BoosterState.Locked;
        Button.Tone = locked ? Tone.Grey : Tone.Yellow;
        Name.Style = Name.Style with { Color = locked ? Kit.Soft : Kit.Ink };
        (Sign.Active, Lock.Active) = (!locked, locked);
        Ring.Active = Tick.Active = state is BoosterState.Chosen or BoosterState.Free;
        Count.Node.Active = state == BoosterState.Owned;
        Plus.Active = state == BoosterState.None;
        Free.Active = state == BoosterState.Free;
        Opens.Node.Active = locked;
        Count.Text = $"{number}";
        Opens.Text = LocalizationHelper.Format("Lv {0}", number);
    }
}
