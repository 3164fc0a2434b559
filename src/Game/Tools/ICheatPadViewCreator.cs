namespace KestromModule.CheatPad;

/// A tab of the developer's panel.
public interface ICheatPadViewCreator
{
    string GetTabTitle();
    /// The template of its view.
    string GetPrefabName();
}
