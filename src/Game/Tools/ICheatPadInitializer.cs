using System.Numerics;

namespace KestromModule.CheatPad;

/// What the developer's panel begins with.
public interface ICheatPadInitializer
{
    List<ICheatPadViewCreator> CheatPadViewCreators { get; }
    /// For which size of the screen it is made. On a narrower one it becomes smaller.
    Vector2 ReferenceScale { get; }
}
