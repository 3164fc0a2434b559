namespace KestromModule.CheatPad;

/// <summary>A control of the developer's panel that can be switched off with its neighbours, and whose value can be kept.</summary>
public abstract class CheatPadElement : Component
{
    /// <summary>Under which its value is kept; without one it is not.</summary>
    public string? Key { get; set; }
    public abstract bool Interactable { get; set; }

    protected override void WhenStarted() => Load();

    public void Load()
    {
        if (!string.IsNullOrEmpty(Key) && SettingsStore.Has(Key)) Read(Key);
    }

    public void Save()
    {
        if (!string.IsNullOrEmpty(Key)) Write(Key);
    }

    protected virtual void Read(string key) { }
    protected virtual void Write(string key) { }

    /// <summary>Grey where it does not answer.</summary>
    protected void Dim(bool isOn) => Node.GetOrAdd<Group>().Alpha = isOn ? 1 : 0.55f;
}
