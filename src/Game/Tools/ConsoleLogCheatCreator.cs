using KestromModule.CheatPad;

namespace KestromModule.CheatPadConsoleLogExtension;

public sealed class ConsoleLogCheatCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Log";
    public string GetPrefabName() => nameof(ConsoleLogCheatView);
}
