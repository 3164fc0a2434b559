using KestromModule.CheatPad;

namespace KestromModule.CheatPadTimeUtilityExtension;

/// Moves the game's clock.
public sealed class TimeUtilityCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Time Utility";
    public string GetPrefabName() => nameof(TimeUtilityCheatView);
}
