using KestromModule.Core;

namespace Fennoway.Game;

/// The two scenes: one that starts the game, one in which it is played.
public static class Scenes
{
    public const string Boot = "Boot";
    public const string Play = "Play";

    public static void Register()
    {
        Scene.Register(Boot, () => new Node(Boot));
        Scene.Register(Play, () => new Node(Play));
    }

    /// What outlives every scene.
    public static void BuildKept()
    {
        new Node(nameof(EscapeButtonHandler), Scene.Kept.Root).Add<EscapeButtonHandler>();
        Resources.Build(nameof(PopupCurtainManager), Scene.Kept.Root);
    }
}
