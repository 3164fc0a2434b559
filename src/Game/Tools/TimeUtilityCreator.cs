/*
 * Gives the cheat pad its Time Utility tab, with a prefab that must be named like the class
 * TimeUtilityCheatView.
 */
using KestromModule.CheatPad;

namespace KestromModule.CheatPadTimeUtilityExtension;

/// <summary>Moves the game's clock.</summary>
public sealed class TimeUtilityCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Time Utility";
    public string GetPrefabName() => nameof(TimeUtilityCheatView);
}
