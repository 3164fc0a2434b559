namespace KestromModule.CheatPad;

public sealed class PlayRecordViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "PlayRecord";
    public string GetPrefabName() => nameof(PlayRecordView);
}
