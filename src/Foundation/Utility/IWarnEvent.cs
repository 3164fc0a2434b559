namespace KestromModule.Utility;

public interface IWarnEvent
{
    void OnFirstWarn(string name);
    void OnSecondWarn(string name);
}
