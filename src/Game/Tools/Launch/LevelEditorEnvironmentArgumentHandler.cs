namespace KestromModule.CheatPad;

/// <summary>Opens the level editor. How is up to the game. Nothing uses it yet.</summary>
public abstract class LevelEditorEnvironmentArgumentHandler : IEnvironmentArgumentHandler
{
    public virtual bool IsValidArgument(IReadOnlyDictionary<string, string> arguments) => arguments.ContainsKey("leveleditor");
    public abstract void Activate(IReadOnlyDictionary<string, string> arguments);
}
