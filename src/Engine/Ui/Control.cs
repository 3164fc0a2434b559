namespace Fennoway.Engine;

/// <summary>What a player can operate: it knows whether it answers, and shows in which state it is.</summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    bool interactable = true, isPressed, isFocused;

    /// <summary>Its own switch; a group above can turn it off, too. One that is held down stays so, and shows it by its colour alone.</summary>
    public bool IsInteractable { get => interactable; set { interactable = value; Refresh(atOnce: IsHeldDown); } }
    /// <summary>Shown pressed, whatever a finger does on it.</summary>
    public bool IsHeldDown { get; set { field = value; Refresh(); } }
    /// <summary>Tints the graphic; none changes nothing.</summary>
    public StateColors? Colors { get; set { field = value; Refresh(atOnce: true); } }
    /// <summary>What is tinted; none takes the node's own.</summary>
    public Graphic? Graphic { get; set; }
    public ControlState State { get; private set; }
    /// <summary>Under the mouse or a finger, whatever its state.</summary>
    protected bool IsOver { get; private set; }
    public event Action<ControlState>? StateChanged;

    /// <summary>Switched on, and by all groups around it.</summary>
    public bool Answers
    {
        get
        {
            if (!interactable || !IsRunning) return false;
            for (var node = Node; node != null; node = node.Parent)
                if (node.Get<Group>() is { Enabled: true, IsInteractable: false }) return false;
            return true;
        }
    }

    protected internal override void WhenEnabled() => Refresh(atOnce: true);

    protected internal override void WhenDisabled()
    {
        (IsOver, isPressed) = (false, false);
        if (Focus.Control == this) Focus.Set((Control?)null);
    }

    /// <summary>Shows the state that it is in now.</summary>
    internal void Refresh(bool atOnce = false)
    {
        if (!IsRunning) return;
        var state = IsHeldDown ? ControlState.Pressed
            : !Answers ? ControlState.Disabled
            : isPressed && IsOver ? ControlState.Pressed
            : isFocused ? ControlState.Selected
            : IsOver ? ControlState.Over
            : ControlState.Normal;
        if (state == State && !atOnce) return;
        var changed = state != State;
        State = state;
        ShowState(state, atOnce);
        if (changed) StateChanged?.Invoke(state);
    }

    protected virtual void ShowState(ControlState state, bool atOnce)
    {
        if (Colors is { } colors) (Graphic ?? Node.Get<Graphic>())?.FadeTint(colors.Of(state), atOnce ? 0 : colors.FadeSeconds);
    }

    protected internal virtual void WhenFocused(bool focused) { isFocused = focused; Refresh(); }
    public virtual void WhenPointerDown(Pointer pointer) { isPressed = true; Refresh(); }
    public virtual void WhenPointerUp(Pointer pointer) { isPressed = false; Refresh(); }
    /// <summary>Also where nothing follows: a click on a control is no click on what lies around it.</summary>
    public virtual void WhenPointerClick(Pointer pointer) { }
    public virtual void WhenPointerEnter(Pointer pointer) { IsOver = true; Refresh(); }
    public virtual void WhenPointerExit(Pointer pointer) { IsOver = false; Refresh(); }
}
