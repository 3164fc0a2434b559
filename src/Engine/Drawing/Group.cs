namespace Fennoway.Engine;

/// <summary>Rules over its node and all below it: one alpha for all together, and whether they hear the pointer.</summary>
public sealed class Group : Component
{
    bool interactable = true;

    public float Alpha { get; set; } = 1;
    public bool Catches { get; set; } = true;

    /// <summary>Buttons and other controls below it answer.</summary>
    public bool IsInteractable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            RefreshControls();
        }
    }

    protected internal override void WhenEnabled() { if (!interactable) RefreshControls(); }
    protected internal override void WhenDisabled() { if (!interactable) RefreshControls(); }

    void RefreshControls()
    {
        foreach (var control in Node.AllBelow<Control>()) control.Refresh();
    }
}
