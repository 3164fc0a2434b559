using System.Numerics;

namespace KestromModule.CheatPad;

/// <summary>What the developer's panel begins with.</summary>
public interface ICheatPadInitializer
{
    List<ICheatPadViewCreator> CheatPadViewCreators { get; }
    /// <summary>For which size of the screen it is made. On a narrower one it becomes smaller.</summary>
    Vector2 ReferenceScale { get; }
}
