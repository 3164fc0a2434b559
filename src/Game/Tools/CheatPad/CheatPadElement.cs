namespace KestromModule.CheatPad;

/// A control of the developer's panel that can be switched off with its neighbours, and whose value can be kept.
public abstract class CheatPadElement : Component
{
    /// Under which its value is kept; without one it is not.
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

    /// Grey where it does not answer.
    protected void Dim(bool isOn) => Node.GetOrAdd<Group>().Alpha = isOn ? 1 : 0.55f;
}
