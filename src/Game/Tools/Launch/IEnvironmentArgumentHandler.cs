namespace KestromModule.CheatPad;

/// <summary>A special way to run the program, chosen by its arguments. Their keys are in lower case.</summary>
public interface IEnvironmentArgumentHandler
{
    bool IsValidArgument(IReadOnlyDictionary<string, string> arguments);
    void Activate(IReadOnlyDictionary<string, string> arguments);
}
