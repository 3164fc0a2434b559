namespace Fennoway.Engine;

/// <summary>A control that is on or off.</summary>
public class Toggle : Control
{
    bool on;
    ToggleGroup? group;

    /// <summary>Seen while it is on.</summary>
    public Node? Mark { get; set; }
    public event Action<bool>? Changed;

    public bool IsOn { get => on; set => Set(value, tells: true); }

    /// <summary>At most one of a group is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Leave(this);
            group = value;
            group?.Join(this);
        }
    }

    /// <summary>Without telling anyone.</summary>
    public void SetQuietly(bool value) => Set(value, tells: false);

    void Set(bool value, bool tells)
    {
        if (on == value || !value && group?.Keeps(this) == true) return;
        on = value;
        ShowOn(atOnce: !IsRunning);
        if (on) group?.TurnOffOthers(this, tells);
        if (tells) Changed?.Invoke(on);
    }

    protected virtual void ShowOn(bool atOnce) => Mark?.Active = on;

    protected internal override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowOn(atOnce: true);
    }

    protected internal override void WhenDestroyed() => Group = null;

    public override void WhenPointerClick(Pointer pointer) { if (Answers) IsOn = !IsOn; }
}
