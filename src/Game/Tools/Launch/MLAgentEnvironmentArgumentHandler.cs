namespace KestromModule.CheatPad;

/// <summary>Lets an agent learn the game. How is up to the game. Nothing uses it yet.</summary>
public abstract class MLAgentEnvironmentArgumentHandler : IEnvironmentArgumentHandler
{
    public virtual bool IsValidArgument(IReadOnlyDictionary<string, string> arguments) => arguments.ContainsKey("mlagent");
    public abstract void Activate(IReadOnlyDictionary<string, string> arguments);
}
