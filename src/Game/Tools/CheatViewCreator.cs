namespace KestromModule.CheatPad;

public sealed class CheatViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Cheat";
    public string GetPrefabName() => nameof(CheatView);
}
