namespace KestromModule.CheatPadTimeUtilityExtension;

public interface ITimeCheatListener
{
    void OnChangeTime();
    void OnResetTime();
}
