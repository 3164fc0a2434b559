namespace KestromModule.CheatPad;

/// The buttons that the developer's panel shows for the current page and popups.
public sealed class CheatManager
{
    public static CheatManager Instance => Run.Get<CheatManager>();

    public void AddCheatButtons(object caller) { }
    public void RemoveCheatButtons(object caller) { }
}
