namespace KestromModule.CheatPad;

/// The buttons that the developer's panel shows for the current page and popups.
public sealed class CheatManager : Singleton<CheatManager>
{
    public void AddCheatButtons(object caller) { }
    public void RemoveCheatButtons(object caller) { }
}
