namespace KestromModule.CheatPad;

/// A control of the developer's panel that can be switched off with its neighbours.
public abstract class CheatPadElement : Component
{
    /// Under which its value is kept; without one it is not.
    public string? Key { get; set; }
    public abstract bool Interactable { get; set; }

    /// Grey where it does not answer.
    protected void Dim(bool isOn) => Node.GetOrAdd<Group>().Alpha = isOn ? 1 : 0.55f;
}
