namespace Fennoway.Engine;

/// Toggles of which one is on.
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// The one that is on can be switched off, too.
    public bool AllowsNone { get; set; }
    public Toggle? Selected => toggles.Find(static t => t.IsOn);

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn) TurnOffOthers(toggle, tells: true);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    /// Whether the toggle has to stay on, as the only one.
    internal bool Keeps(Toggle toggle) => !AllowsNone && toggles.TrueForAll(t => t == toggle || !t.IsOn);

    internal void TurnOffOthers(Toggle toggle, bool tells)
    {
        foreach (var other in toggles.ToArray())
            if (other != toggle && tells) other.IsOn = false;
            else if (other != toggle) other.SetQuietly(false);
    }
}
