namespace KestromModule.CheatPad;

/// <summary>Shows something while the toggle beside it is on.</summary>
public class ToggleActivator : Component
{
    public Node? activationObject { get; set; }

    protected override void WhenStarted()
    {
        var toggle = Node.Get<Toggle>()!;
        toggle.Changed -= OnValueChanged;
        toggle.Changed += OnValueChanged;
        OnValueChanged(toggle.IsOn);
    }

    public virtual void OnValueChanged(bool isOn) => activationObject?.Active = isOn;
}
