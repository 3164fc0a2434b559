namespace KestromModule.CheatPad;

/// <summary>A tab of the developer's panel.</summary>
public interface ICheatPadViewCreator
{
    string GetTabTitle();
    /// <summary>The template of its view.</summary>
    string GetPrefabName();
}
