using System.Numerics;

using KestromModule.CheatPad;

/// <summary>A tab of the developer's panel, as wide as its title.</summary>
public sealed class CheatPadTabView : Component
{
    const float Border = 9, Size = 58;

    Label titleText = null!;
    ToggleActivator toggleActivator = null!;
    Toggle toggle = null!;

    public static Node Build()
    {
        var chosen = Pad.Field(0, 0, Pad.Chosen).Node.Fill();
        var ground = Pad.Field(Size, Size, Pad.Row).Named("Tab");
        var title = Kit.Bold("", 24, Color.White);
        ground.Holds(chosen, title);
        var toggle = ground.Node.Add<Toggle>(own => own.Mark = chosen);
        var activator = ground.Node.Add<ToggleActivator>();
        ground.Node.Add<CheatPadTabView>(tab => (tab.titleText, tab.toggleActivator, tab.toggle) = (title, activator, toggle));
        return ground;
    }

    public bool IsOn
    {
        get => toggle.IsOn;
        set
        {
            toggle.IsOn = value;
            toggleActivator.OnValueChanged(value);
        }
    }

    public void Init(string title, Node view, ToggleGroup group, bool isOn)
    {
        titleText.Text = title;
        Node.Extent = new Vector2(titleText.Measure().X + 2 * Border, Size);
        toggleActivator.activationObject = view;
        toggle.Group = group;
        IsOn = isOn;
        Node.LocalScale = Vector3.One;
    }

    /// <summary>Before it goes back to the pool.</summary>
    public void Leave()
    {
        toggle.Group = null;
        IsOn = false;
        toggleActivator.activationObject = null;
    }
}
