using KestromModule.CheatPad;

/// The developer's panel. There is none yet.
public sealed class CheatPadManager : Singleton<CheatPadManager>
{
    public Node? AddCheatPadView(ICheatPadViewCreator creator, string? removeKey = null, bool isOn = true) => null;
    public void RemoveCheatPadView(string removeKey) { }
    /// Whether gestures open it.
    public void ActivateGestureDetector(bool isActive) { }
}
