namespace Fennoway.Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>The one that is on can be switched off, too.</summary>
    public bool AllowsNone { get; set; }
    public Toggle? Selected => toggles.Find(static t => t.IsOn);

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn) TurnOffOthers(toggle, tells: true);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    /// <summary>Whether the toggle has to stay on, as the only one.</summary>
    internal bool Keeps(Toggle toggle) => !AllowsNone && toggles.TrueForAll(t => t == toggle || !t.IsOn);

    internal void TurnOffOthers(Toggle toggle, bool tells)
    {
        foreach (var other in toggles.ToArray())
            if (other != toggle && tells) other.IsOn = false;
            else if (other != toggle) other.SetQuietly(false);
    }
}
